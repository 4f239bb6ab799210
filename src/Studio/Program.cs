System.Console.WriteLine("Studio");
