#pragma once
#include "engine/ui/View.h"
#include "net/Unique.h"

// Beside a list of players: what can be done with the one who was tapped.
class UserPanel : public View {
 public:
  WIDGETS(_obj_CommunicationUser, Text_SeletedUser, Text_Friend, Text_Party, Text_Block)
  CLICKS(Close, ClickFriend, ClickParty, ClickWhisper, ClickBlock, ClickReport)

  void Close() { hide(); }
  virtual void SetText();  // his name, and what the buttons mean now
  void ClickFriend();
  virtual void ClickParty();
  void ClickWhisper();
  void ClickBlock();
  virtual void ClickReport();  // is announced only
  void onBuilt() override;
  void onDisabled() override { hide(); }  // it doesn't come back with its window

 protected:
  void open(const std::string& name, FieldId fieldUnique, bool atPointer);  // nobody meets himself
  std::string _CharName;
  FieldId _ui32FieldUnique;  // 0: not known

 private:
  void SetPosition();
};

class ChatCon_InteractUser : public UserPanel {
 public:
  void Open(int ChatDicKey);  // for who said this line
  void ClickParty() override;
  void ClickReport() override;
};

// In the list of friends.
class UICon_UserCommunication : public UserPanel {
 public:
  WIDGETS(Text_Alter)
  CLICKS(ClickAlert)
  enum Kind { FieldObject, Character };  // what the number is
  void Open(Kind Type, uint32_t DataKey, const std::string& Name, bool b_SetPos);
  void SetText() override;
  void ClickAlert();
};
