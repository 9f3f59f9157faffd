#pragma once
#include "features/friends/Relations.h"

// What the player can do about somebody, as his lists stand: each knows what its button says, and does it.
class StrageClass_InteractUser_Friend {
 public:
  explicit StrageClass_InteractUser_Friend(std::string name) : strName(std::move(name)) {}
  std::string GetButtonText() const;
  void ClickButton() const;

  NetworkMain::enum_FriendOrAlert CurClickFriendType() const;  // what the button does
  void ClickRequestFriend() const;
  void ClickAceeptFriendRequest() const;  // asks the player first

 private:
  std::string strName;
};

class StrageClass_InteractUser_Block {
 public:
  explicit StrageClass_InteractUser_Block(std::string name) : _strName(std::move(name)) {}
  std::string GetButtonText() const;
  void ClickButton() const;

 private:
  std::string _strName;
};

class SttrageClass_InteractUser_Alter {  // to beware of him
 public:
  explicit SttrageClass_InteractUser_Alter(std::string name, CharId unique = {})
      : _str_Name(std::move(name)), _ui32_Unique(unique) {}
  std::string GetButtonText() const;
  void ClickButton() const;
  bool ClickAddAlert() const;  // false: it isn't asked for

 private:
  std::string _str_Name;
  CharId _ui32_Unique;  // 0: not known
};
