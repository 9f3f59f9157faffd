#pragma once

// Where the login stands: on which of its screens, and for what it waits there. What shows is read from it: whoever
// moves the login on says only where to (LoginUIMnanger::go, waitFor).
struct LoginStep {
  enum Screen {
    SignIn,      // the title and the ways to sign in, or it goes by itself
    Servers,     // one is chosen
    Gate,        // before the characters: it opens, or so many others go in first
    Characters,  // one is chosen
    Creation     // one is made
  };
  enum Wait {
    Nothing,
    Answer,        // of the identity service, of the operator, of the game server
    Turn,          // the server is full
    OtherSession,  // of the account: it is being ended
    Line           // to the game server: it is lost
  };
  Screen screen = SignIn;
  Wait wait = Nothing;
  bool withCharacters() const { return screen >= Characters; }
};
