#pragma once
#include "engine/services/Services.h"

// The client of an outside help desk.
class Support {
 public:
  struct User {
    std::string id, name, server, remarks;
  };
  virtual ~Support() = default;
  virtual Later<Answer> start(const std::string& appKey, const std::string& domain, const std::string& appId) = 0;
  virtual void open(const std::string& entrance) = 0;
  virtual void setUser(const User& user) = 0;  // whom the staff see

  static std::unique_ptr<Support> plain();  // there is none on a desktop
};
