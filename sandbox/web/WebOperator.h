#pragma once
#include <deque>
#include <map>
#include <mutex>
#include <string>

#include "engine/services/Json.h"
#include "sandbox/http/HttpServer.h"
#include "startup/BuildSettings.h"

// The operator's web service on this machine: it answers the version check, publishes the content of the sample world
// and signs players in. What it says can be changed while it runs, also to play a bad day.
class WebOperator {
 public:
  explicit WebOperator(int port = 0);

  static constexpr const char* trialStore = "/api/pay";
  BuildSettings settings() const;  // of a client that plays here
  BuildSettings settingsWithFilms() const;
  // Developers' tools begin without the start-up: for them the content lies in a folder too.
  BuildSettings settings(const std::string& packageFolder) const;
  void gameServer(const std::string& ip, int port);

  // The version reply: a key with another value, or without one.
  void say(const std::string& key, const Json& value);
  void keepSilentAbout(const std::string& key);

  // Content. A new version of a package makes a new version of the list.
  void beginAt(int version);  // of all packages
  void publish(const std::string& package, std::string bytes, float megabytes = 0);
  void list(std::string text);  // in place of its own
  std::string listText() const;
  void answer(const std::string& package, HttpServer::Answer answer);  // in place of the package
  void renew(const std::string& package, float megabytes);             // the same in a new version

  void answerSignIns(std::deque<int> results);  // the next ones

  HttpServer server;

 private:
  struct Published {
    std::string bytes;
    int version = 1;
    float megabytes = 0;
  };
  HttpReply version() const;
  HttpReply package(const std::string& name) const;
  HttpReply signIn(const HttpRequest& request);

  mutable std::mutex mutex_;
  std::map<std::string, Published> packages_;
  std::string list_;
  Json reply_;
  int contentVersion_ = 1;
  std::deque<int> signIns_;
};
