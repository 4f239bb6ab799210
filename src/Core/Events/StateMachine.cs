namespace Marivel.Core;

/// <summary>One way of behaving, of which a machine has one at a time.</summary>
public abstract class State
{
    public virtual void Enter()
    {
    }

    public virtual void Exit()
    {
    }

    public virtual void HandleInput()
    {
    }

    public virtual void LogicUpdate()
    {
    }

    public virtual void PhysicsUpdate()
    {
    }

    public virtual void LateUpdate()
    {
    }
}

/// <summary>Runs one state at a time; its owner calls the updates when their moment comes.</summary>
/// <param name="first">Is not entered: the owner does that when it is ready.</param>
public sealed class StateMachine(State? first = null)
{
    public State? CurrentState { get; private set; } = first;

    public State? PreviousState { get; private set; } = first;

    public void ChangeState(State state)
    {
        CurrentState?.Exit();
        PreviousState = CurrentState;
        CurrentState = state;
        state.Enter();
    }

    public void InputAndLogicUpdate()
    {
        CurrentState?.HandleInput();
        CurrentState?.LogicUpdate();
    }

    public void PhysicsUpdate() => CurrentState?.PhysicsUpdate();

    public void LateUpdate() => CurrentState?.LateUpdate();
}
