#pragma once
#include "engine/Precompiled.h"
#include "net/packets/Player.h"
#include "ui/framework/UICon.h"

// Another name for the character, for the price of an item. The server asks back before it holds.
class UICon_NameChange : public UICon {
 public:
  WIDGETS(NameField)
  CLICKS(ConfirmButtonClick, CloseButtonClick)
  uint64_t i64ItemUnique = 0;
  std::string Name;  // as the server last spoke of it

  void Open() override {}
  void Open(uint64_t _i64ItemUnique);
  void OpenBy(uint64_t unique, int, bool) override { Open(unique); }
  void ConfirmButtonClick();
  void CloseButtonClick() { Close(); }
  void SetResult(const SP_ChangeName& _Result);
  void NameConfirmed(bool bConfirm, const std::string& NewName, uint64_t i64UsedItemUnique);
  void NameConfirmed(bool bConfirm) { NameConfirmed(bConfirm, Name, i64ItemUnique); }
  static void NameChangeEnd(const std::string& NewName);
  static void NameChanged();
  void onBuilt() override;
  void onEnabled() override { NameField = ""; }
};

namespace NetworkMain {
void SendNameChange(uint64_t _i64ItemUnique, const std::string& _ChangeName,
                    int _Type);  // -1: may it be? 0: yes, 1: no
}
