#include "features/companions/UICon_Companions.h"

#include "core/Items.h"
#include "core/Player.h"
#include "engine/scene/Follow.h"
#include "features/companions/Companions.h"
#include "features/draws/Draws.h"
#include "login/account/SaveSetting.h"
#include "ui/widgets/PowerText.h"

SCREEN(UICon_Suho, UICon_Suho, Full, UIMiddle, 0)
SCREEN(UICon_Transform, UICon_Transform, Full, UIMiddle, 0)

void UICon_Companions::onBuilt() {
  synthesis().changed = [this] { InfoCombine->draw(); };
  if (scraps()) scraps()->changed = synthesis().changed;
  follow(*this, companions::changed, [this] {
    InfoCombine->draw();
    Appearance->showWorn();
  });
  showPower(*this, Text_Power, kind.power);
  follow(*this, GameMain::settingsChanged, [this] { showSetting(); });
}

void UICon_Companions::fill() {
  ClickMainTab(Info);
  OnBadges();
  OnItemsChanged();
  showSetting();
  NetworkMain::SendRedrawList(kind.cards().redraw, 0);
  for (const RewardType type : kind.pity) draws::askFailures(type);
}
void UICon_Companions::Close() {
  const bool wasShown = activeSelf();
  UICon::Close();
  if (!wasShown) return;
  kind.seen(std::exchange(InfoCombine->seen, {}));
  NetworkMain::SaveSetting();
}

void UICon_Companions::ClickMainTab(int tab) {
  if (!tabs_.pick(tab)) return;
  if (Button_Guides) {
    constexpr int ofSynthesis = 6, ofBook = 7;
    const int page = tab == Synthesis ? ofSynthesis : tab == Collection ? ofBook : kind.guide;
    Button_Guides.onClick([this, page] { OpenGuide("guides", page); });
  }
  InfoCombine->hide();
  Appearance->hide();
  synthesis().hide();
  if (scraps()) scraps()->hide();
  RedrawCon->hide();
  Book->hide();
  if (tab == Redraws) return RedrawCon->Open(kind.type);
  if (tab == Info) Appearance->Open(kind);
  if (tab == Synthesis) synthesis().Open();
  if (tab == Collection) Book->Open(kind);
  if (tab == Scraps) scraps()->Open();
  InfoCombine->Open(tab == Synthesis    ? CompanionInfo::Copies
                    : tab == Collection ? CompanionInfo::Book
                    : tab == Scraps     ? CompanionInfo::Scraps
                                        : CompanionInfo::Pieces);
}

void UICon_Companions::OnBadges() {
  _obj_Badge_Combine.shown(!kind.fresh().empty());
  _obj_Badge_Redraw.shown(kind.redrawWaits());
}
void UICon_Companions::OnItemsChanged() { Text_BujeokCnt = grouped(GameMain::GetInvenItemCount(charm())); }

void UICon_Companions::showSetting() {
  const bool hides = kind.hidden != 0;
  Check_Hide.shown(hides);
  if (player::isHere()) kind.hide(hides);
}
void UICon_Companions::ClickSuhoSettingCheck() { kind.hidden.set(kind.hidden == 0); }

void UICon_Transform::fill() {
  Engrave->hide();
  UICon_Companions::fill();
}
void UICon_Transform::OnItemsChanged() {
  UICon_Companions::OnItemsChanged();
  if (Engrave->activeSelf()) Engrave->OnItemsChanged();
}
