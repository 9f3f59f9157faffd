#include "features/guild/MunpaFoundationCon.h"

#include "core/Player.h"
#include "core/TextChecks.h"
#include "core/Wallet.h"
#include "data/ENUM_ALL_ERROR.h"
#include "engine/base/TextUnits.h"
#include "engine/scene/Follow.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/widgets/GuildMark.h"

GUILD_PANEL(MunpaFoundationCon, "MunpaFoundationCon")

namespace {
constexpr int price = 100'000, lowestLevel = 100;
}

void MunpaFoundationCon::onBuilt() {
  list_ListItem_Munpa_Mark.offer([this](int mark) { MarkSelect(mark); });
  for (int i = 0; i < 3; ++i)
    JoinSetting_Button[size_t(i)].onClick([this, i] {
      setJoin(2 - i);
      Play_Sound("Sound_UI_Check");
    });
  follow(*this, GameMain::purseChanged, [this] { refresh(); });
  Back.touchable(false);  // taps go to the field below it
  InputField_Name.onEdit([this](const std::string& name) { Back.shown(name.empty()); });
}
void MunpaFoundationCon::fill() {
  InputField_Name.setQuietly("");
  Back.show();
  setJoin(0);
  list_ListItem_Munpa_Mark.pickFirst();
  refresh();
}
void MunpaFoundationCon::refresh() { showPrice(Text_FoundationCoin, Button_Foundation, price, enum_CostType::Coin); }
void MunpaFoundationCon::setJoin(int setting) {
  iJoin = setting;
  for (int i = 0; i < 3; ++i) {
    const bool on = 2 - i == setting;
    JoinSetting_Image[size_t(i)].shown(on);
    UIManager::SetTextColor(on ? enum_TextColor::Yellow : enum_TextColor::Gray, JoinSetting_Button[size_t(i)]);
  }
}
void MunpaFoundationCon::MarkSelect(int preset) {
  iMunpaMark = preset;
  list_ListItem_Munpa_Mark.choose(preset);
  GameMain::SetMunpaIcon(ReadyMarks::at(preset), Image_SelectedMark, Image_SelectedMarkBg);
}
void MunpaFoundationCon::BackImgActive(int active) { Back.shown(active && InputField_Name.text().empty()); }

void MunpaFoundationCon::ClickFoundation() {
  const std::string name = InputField_Name.text(), intro = InputField_Notice.text();
  if (u16len(name) < 2) return toast(tr("UI.Bangpa.ERROR.MSG6"));
  if (GameMain::CheckProhibitWords(name, true) || GameMain::CheckProhibitWords(intro, false))
    return toast(tr("UI.Mail.System.ForbiddenWord"));
  if (player::level() < lowestLevel) return void(failed(int(ENUM_ALL_ERROR::ENUM_ALL_ERROR_MUNPA_MAKE_LEVEL)));
  const stMunpaSymbolInfo mark = ReadyMarks::at(iMunpaMark);
  UIManager::ConfirmWin_Cost(tr("UI.Bangpa.Establish.Cost"), price, tr("UI.BASIC.CURCOIN"), GameMain::money,
                             Asker(*this).hears([=, setting = iJoin, camp = uint32_t(player::camp())](bool yes) {
                               if (yes) NetworkMain::MunpaFoundation(name, intro, mark, setting, camp);
                             }),
                             "알림", enum_CostType::Coin, enum_CostType::Coin);
}
