#pragma once
#include <optional>
#include <utility>
#include <vector>

#include "engine/services/Services.h"

// Who the player is, as an identity service knows it.
class Identity {
 public:
  enum class Provider { Google, Apple, Guest };
  struct User {
    std::string id, name;
    bool operator==(const User&) const = default;
  };
  struct Credential {
    Provider provider;
    std::string idToken = {};  // of the provider's own sign-in; empty: the service asks the player itself
    std::string nonce = {}, authorizationCode = {};
    std::vector<std::string> scopes = {};
    std::vector<std::pair<std::string, std::string>> parameters = {};
  };

  virtual ~Identity() = default;
  virtual bool available() const { return true; }
  virtual std::optional<User> user() const = 0;
  virtual Later<Answer> signIn(const Credential& credential) = 0;
  virtual Later<Answer> reauthenticate(const Credential& credential) = 0;
  virtual Later<Answer> freshToken() = 0;  // its text proves to others who the player is; never logged
  virtual Later<Answer> deleteUser() = 0;
  virtual void signOut() = 0;

  Listeners<> onChange;  // someone has signed in or out

  static std::unique_ptr<Identity> plain();  // takes everybody at his word: good for a server that does so too
};

// The sign-in of a provider's own client on the device.
class GoogleSignIn {
 public:
  virtual ~GoogleSignIn() = default;
  virtual bool available() const { return true; }
  virtual bool configured() const = 0;
  virtual void configure(const std::string& clientId) = 0;  // once in a run
  virtual Later<Answer> signIn() = 0;                       // gives an ID token
  virtual void signOut() = 0;

  static std::unique_ptr<GoogleSignIn> plain();
};

class AppleSignIn {
 public:
  struct Tokens {
    Answer answer;  // with the ID token
    std::string authorizationCode;
  };
  virtual ~AppleSignIn() = default;
  virtual bool supported() const = 0;
  virtual Later<Tokens> signIn(const std::string& hashedNonce) = 0;

  static std::unique_ptr<AppleSignIn> plain();
};
