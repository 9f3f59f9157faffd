#include "login/character/UICon_NameChange.h"

#include "core/Account.h"
#include "core/ScreenHooks.h"
#include "core/TextChecks.h"
#include "login/account/Returns.h"
#include "net/NetworkMain.h"
#include "ui/Toasts.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/UIManager.h"

WINDOW(UICon_NameChange, UICon_NameChange, Small, UIHigh, 0)

namespace {
enum Result { Free = 0, Forbidden = 1, Taken = 2, Done = 3 };
enum Request { Check = -1, Yes = 0, No = 1 };
}  // namespace

void screen::nameChanged(const SP_ChangeName& result) {
  if (auto* window = known<UICon_NameChange>()) window->SetResult(result);
}

void UICon_NameChange::onBuilt() { NameField.limit(20); }  // no more travels to the server

void UICon_NameChange::Open(uint64_t _i64ItemUnique) {
  UICon::Open();
  i64ItemUnique = _i64ItemUnique;
  object().setLastSibling();
}

void UICon_NameChange::ConfirmButtonClick() {
  const std::string name = NameField.text();
  if (name.empty()) return tell("캐릭터명을 입력해 주세요.");
  if (GameMain::CheckProhibitWords(name, false)) return tell("금지된 단어가 포함되어 있습니다.");
  NetworkMain::SendNameChange(i64ItemUnique, name, Check);
}

void UICon_NameChange::SetResult(const SP_ChangeName& _Result) {
  const std::string name = _Result.m_strChangeName;
  switch (_Result.iResult) {
    case Free: {
      Name = name;
      const uint64_t item = i64ItemUnique;
      ask(*this, "캐릭터명을 \"" + name + "\"(으)로 변경하시겠습니까?",
          [this, name, item](bool yes) { NameConfirmed(yes, name, item); });
      break;
    }
    case Forbidden: return tell("금지된 단어가 포함되어 있습니다.");
    case Taken: return tell("이미 존재하는 캐릭터명입니다.");
    case Done: Name = name; return NameChangeEnd(name);
    default: toast(fmt::format("캐릭터명 변경 오류({})", _Result.iResult));
  }
}
void UICon_NameChange::NameConfirmed(bool bConfirm, const std::string& NewName, uint64_t i64UsedItemUnique) {
  NetworkMain::SendNameChange(i64UsedItemUnique, NewName, bConfirm ? Yes : No);
}

void UICon_NameChange::NameChangeEnd(const std::string& NewName) {
  tell(*UIManager::instance,
       "캐릭터명이 \"" + NewName +
           "\"(으)로 변경되었습니다.\n\n<color=#FF0000>확인 버튼 클릭 시 캐릭터 선택 창으로 강제이동됩니다.</color>",
       NameChanged);
}
void UICon_NameChange::NameChanged() {
  GameMain::CharJWT.clear();  // its session would lead back to the map, and past the characters
  GameMain::GoCharSelect();
}

void NetworkMain::SendNameChange(uint64_t _i64ItemUnique, const std::string& _ChangeName, int _Type) {
  CP_ChangeName packet;
  packet.m_strChangeName = _ChangeName;
  packet.i64ItemUnique = _i64ItemUnique;
  packet.iResult = _Type;
  Log::log("CM_CHANGENAME : {} / {} / {}", _i64ItemUnique, _ChangeName, _Type);
  SendPacket(packet);
  if (_Type != No) UIManager::UILock_On(UILock::ItemUse);
}
