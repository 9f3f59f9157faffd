#include "features/eightstones/UICon_EightStone.h"

#include "core/Growth.h"
#include "engine/scene/Follow.h"
#include "features/draws/Draws.h"
#include "world/sound/SoundService.h"

SCREEN(UICon_EightStone, UICon_EightStone, Full, UIMiddle, 0)

namespace {
enum Sound { PutIn, TakenOut, Changed };
const CardKind& redrawn() { return cardKind(GachaType::ZODIAC); }  // those are drawn anew here, too
}  // namespace

void UICon_EightStone::onBuilt() {
  SynthesisCon->changed = [this] { List->draw(); };
  follow(*this, eightstones::changed, [this] { draw(); });
  follow(*this, draws::changed, [this] { OnBadges(); });
}

void UICon_EightStone::fill() {
  OnBadges();
  ClickMainTab(Info);
  draws::askFailures(cardKind(GachaType::EIGHTSTONE).pity);
}
void UICon_EightStone::Close() {
  const bool wasShown = activeSelf();
  if (wasShown && List->working()) return;
  UICon::Close();
  if (wasShown) BadgeManager_New::Update_EightStorn_BadgeOff(std::exchange(List->seen, {}));
}

void UICon_EightStone::ClickMainTab(int tab) {
  if (List->working() || !tabs_.pick(tab)) return;
  Page->setActive(tab == Info);
  SynthesisCon->hide();
  RedrawCon->hide();
  List->setActive(tab != Redraw);
  if (tab == Redraw) return RedrawCon->Open(redrawn().type);
  page = GameMain::eightStone_SetType;
  if (tab == Synthesis) SynthesisCon->Open();
  List->Open(tab == Synthesis);
  AudioSetting(Changed);
  draw();
  if (tab == Info) Page->TurnEffect();
}

void UICon_EightStone::look(int newPage, bool told) {
  const bool turns = std::exchange(page, newPage) != newPage;
  if ((turns || !told) && tabs_.picked() == Synthesis) SynthesisCon->reset();  // also by a tap on the chosen colour
  if (turns || told) {
    List->OnClickClose();
    AudioSetting(Changed);
  }
  if ((turns || told) && tabs_.picked() == Info) Page->TurnEffect();
  draw();
  if (turns) readFromTop(*Page);
}
void UICon_EightStone::answered(int place) {
  AudioSetting(eightstones::wornAt(place) != 0 ? PutIn : TakenOut);
  List->OnClickClose();
  Page->EightStoneEffect(place);
}
void UICon_EightStone::draw() {
  if (tabs_.picked() == Redraw) return;
  List->draw();
  if (tabs_.picked() == Info) Page->draw();
}
void UICon_EightStone::AudioSetting(int index) const {
  constexpr const char* sounds[] = {"Eightstone_equip_sound_01", "Eightstone_remove_sound_01",
                                    "Eightstone_change_sound_01"};
  if (tabs_.picked() != Synthesis) GameMain::SoundEffect(sounds[index], false, true);
}

void UICon_EightStone::OnBadges() {
  _obj_BadgeParent_MainTab_Combine.shown(!BadgeManager_New::Dic_EightStorn_Index.empty());
  _obj_BadgeParent_MainTab_Redraw.shown(BadgeManager_New::_bisHasEightStornRedraw);
  if (tabs_.picked() >= 0) draw();
}
