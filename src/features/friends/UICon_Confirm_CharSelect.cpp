#include "features/friends/UICon_Confirm_CharSelect.h"

#include "core/Jobs.h"
#include "core/Texts.h"
#include "engine/scene/Follow.h"
#include "engine/ui/Taps.h"
#include "features/chat/Lines.h"
#include "features/friends/InteractUser.h"
#include "features/party/Party.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/framework/UIManager.h"
#include "ui/widgets/GuildMark.h"
#include "world/RoomHooks.h"
#include "world/characters/Persona.h"
#include "world/objects/FieldObjectManage.h"

WINDOW(UICon_Confirm_CharSelect, UICon_Confirm_CharSelect, Small, UIMiddle, 0)
OPENS(UIOpen_CharSelect, UICon_Confirm_CharSelect, Open)

static State<RoutineHandle> opening = freshPerRun;

void world::openQuickMenu(FieldId unique) { opening = UIManager::UIOpen_CharSelect(unique); }
void world::closeQuickMenu() {
  opening.stop();
  UIManager::UIClose(enum_UICon::UICon_Confirm_CharSelect);
}

void UICon_Confirm_CharSelect::onBuilt() {
  follow(*this, party::changed, [this] { SetButtonText(); });
}

void UICon_Confirm_CharSelect::Open(FieldId Uniqe) {
  const auto* who = FieldObjectManage::as<Persona>(Uniqe);
  if (!who) return Close();
  _ui32_Unique = Uniqe;
  Open();
  Image_JobImage.sprite(GameMain::GetJobIcon(PCJob(who->_Job)));
  const MunpaInfo& guild = who->munpaInfo;
  for (Widget* part : {&Text_MunPaName, &Image_MunPaImage, &Image_MunPaImageBg}) part->shown(!guild.MunpaName.empty());
  Text_MunPaName = guild.MunpaName;
  if (!guild.MunpaName.empty()) GameMain::SetMunpaIcon(guild.MunpaSymbolInfo, Image_MunPaImage, Image_MunPaImageBg);
  SetButtonText();
}
void UICon_Confirm_CharSelect::SetButtonText() {
  constexpr int member = 2;
  if (const auto* who = FieldObjectManage::as<Persona>(_ui32_Unique)) _Name = who->userName;  // a new one, perhaps
  Text_CharName = _Name;
  const bool watched = friends::uniqueOf(GameMain::dic_Alert_New, _Name) != 0;  // the list has other ids than the map
  Taps::relabel(Text_Invite, party::textOf(party::offerTo(_Name), member));
  Taps::relabel(Text_Watch, tr(watched ? "SYSTEM.BASIC.COMMUNICATION.TYPE.5" : "SYSTEM.BASIC.COMMUNICATION.TYPE.6"));
  Taps::relabel(Text_Friend, StrageClass_InteractUser_Friend(_Name).GetButtonText());
  Taps::relabel(Text_Block, StrageClass_InteractUser_Block(_Name).GetButtonText());
}

void UICon_Confirm_CharSelect::ClickWisper() { NetworkProcess::SendGetWhisperUnique(_Name); }
void UICon_Confirm_CharSelect::ClickInvite() { party::take(_Name); }
void UICon_Confirm_CharSelect::ClickFriend() { StrageClass_InteractUser_Friend(_Name).ClickButton(); }
void UICon_Confirm_CharSelect::ClickWatch() { SttrageClass_InteractUser_Alter(_Name).ClickButton(); }
void UICon_Confirm_CharSelect::ClickBlock() { StrageClass_InteractUser_Block(_Name).ClickButton(); }
