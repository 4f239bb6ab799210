namespace Marivel.Game.House;

public static class HouseAccess
{
    extension(MarivelGameManager)
    {
        public static HouseController? House => One.Of<HouseController>();

        /// <summary>Whether everybody may be sent somewhere else when their hour is over.</summary>
        public static bool AllowActivityReloadOnTimePassed
        {
            get => MarivelGameManager.House is { AllowsRenewal: true };
            set => MarivelGameManager.House?.AllowsRenewal = value;
        }

        /// <summary>The camera that looks at the house.</summary>
        public static WispCameraController? Camera => One.Of<WispCameraController>();

        /// <summary>Shows furniture sets while the house is hidden; off until a store needs it.</summary>
        public static NShowroomDisplay? ShowroomDisplay => One.Of<NShowroomDisplay>();

        /// <summary>What stands around the house, such as the kennel and the letter box; shown once the player knows the house.</summary>
        public static SceneObject? WorldElements => MarivelGameManager.House?.Outside.Foreground;

        public static CurtainAnimated? Curtain => MarivelGameManager.House?.ReloadCurtain;

        public static CurtainAnimated? ElevatorCurtain => MarivelGameManager.House?.LiftCurtain;

        /// <summary>Empties all rooms into the stock.</summary>
        public static void ClearRooms()
        {
            // Whoever furnishes a room meanwhile would write the old stock over the new one.
            if (MarivelGameManager.House is { InEditMode: true })
                Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
            OwnedRooms.Empty();
        }
    }

    extension(Zell)
    {
        /// <summary>The camera of the story that is told, or null.</summary>
        public static CameraDrag? CameraDrag => One.Of<CameraDrag>();
    }
}
