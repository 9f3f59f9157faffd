#pragma once
#include "net/Unique.h"
#include "ui/framework/PopUp.h"

// Who was picked on the field, and what can be done with him; the fight goes on behind it.
class UICon_Confirm_CharSelect : public PopUp {
 public:
  WIDGETS(Text_CharName, Image_JobImage, Text_MunPaName, Image_MunPaImage, Image_MunPaImageBg)
  WIDGETS(Text_Invite, Text_Friend, Text_Watch, Text_Block)
  CLICKS(ClickWisper, ClickInvite, ClickFriend, ClickWatch, ClickBlock)

  void onBuilt() override;
  using UICon::Open;
  void Open(FieldId Uniqe);
  void SetButtonText();  // a party, or one of the lists, has changed
  void ClickWisper();
  void ClickInvite();
  void ClickFriend();
  void ClickWatch();
  void ClickBlock();

 private:
  FieldId _ui32_Unique;
  std::string _Name;
};
