#include "features/zodiac/ZodiacEffectCon.h"

#include "core/Growth.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "features/zodiac/UICon_ZodiacStone.h"
#include "world/effects/Effects.h"
#include "world/sound/SoundService.h"

void ZodiacEffectCon::SetInfo() {
  for (int place = 0; place < zodiac::signs; ++place) List_Zodiac[size_t(place)].SetIcon(zodiac::setIn(place));
  SetEffectText();
  SetGahoInfo();
  const std::vector<int>& set = GameMain::_list_Zodiac_RegistData;
  const bool none = std::all_of(set.begin(), set.end(), [](int stone) { return stone == 0; });
  Button_DequipAll.dimmed(none);
  if (std::exchange(shownBefore_, true) && none) shineBehind();
}
void ZodiacEffectCon::shineBehind() {
  _ZodiacBgEff.hide();
  _ZodiacBgEff.show();
}

void ZodiacEffectCon::SetEffectText() {
  OrderedMap<int, int> sums;  // the stone that blesses counts once more
  for (int place = 0; place <= zodiac::blessing; ++place) {
    const int stone = zodiac::setIn(place);
    const auto* its = zodiac::row(stone);
    if (stone != 0 && !its) Log::log("{}- 해당 인덱스로 십이지패 데이터 파싱 실패", stone);
    for (size_t i = 0; its && i < its->iSetStatus.size() && its->iSetStatus[i] > 0; ++i)
      sums[its->iSetStatus[i]] += its->iSetStatus_Value[i];
  }
  std::string text;
  for (const auto& [stat, value] : sums) text += (text.empty() ? "" : "\n") + statOfStones(stat, value);
  Text_ZodiacCollectEffect = text.empty() ? "없음" : text;
}

OrderedMap<int, ZodiacEffectData> ZodiacEffectCon::blessings() const {
  int lowest = 6;
  for (int place = 0; place < zodiac::signs; ++place) {
    const auto* its = zodiac::row(zodiac::setIn(place));
    if (!its) return {};
    lowest = std::min(lowest, its->iGrade);
  }
  return zodiac::blessings(lowest);
}
void ZodiacEffectCon::SetGahoInfo() {
  const auto candidates = blessings();
  const ZodiacEffectData* its = candidates.find(zodiac::setIn(zodiac::blessing));
  usable(Button_ChangeGaho, !candidates.empty());
  Text_CurrentGaho_None.shown(!its);
  Text_CurrentGaho_None =
      candidates.empty() ? "열두 자리를 모두 채우면 가호를 받습니다." : "가호를 내릴 패를 골라 주세요.";
  Text_CurrentGaho.shown(its);
  Text_CurrentGaho_Effect.shown(its);
  if (!its) return;
  Text_CurrentGaho = tr("UI.ZodiacStone.Gaho." + std::to_string(its->iType));
  Text_CurrentGaho.textColor(items().GetItemColor(its->iGrade, false));
  Text_CurrentGaho_Effect = statsOfBlessing(*its);
}

void ZodiacEffectCon::ClickSlotItem(int stone) {
  for (size_t place = 0; place < List_Zodiac.size(); ++place)
    Image_Select_SlotItem[place].shown(stone != 0 && List_Zodiac[place].iIndex == stone);
}
void ZodiacEffectCon::shine(int place) {
  constexpr int stoneSet = 5;
  GameMain::OutPoolEffect_UI_ItemIcon_Set(stoneSet, *List_Zodiac[size_t(place)].object().parent());
}

// --- all at once

void ZodiacEffectCon::ClickAutoSet() {
  if (settles()) return toast("장착 중에는 누를 수 없습니다.");
  setting_ = start(AutoSetting());
}
Routine ZodiacEffectCon::AutoSetting() {
  for (const auto& icon : List_Zodiac) {
    if (icon->iIndex == 0) continue;
    icon->SetIcon(0);
    co_await seconds(0.15);
  }
  answered_ = false;
  NetworkMain::RegistZodiacStone(zodiac::blessing, 0);
  NetworkMain::AllAutoEquipZodiacStone(zodiac::best());
  constexpr double patience = 10;
  const double sent = Clock::realTime();
  while (!answered_ && Clock::realTime() < sent + patience) co_await nextFrame;
  for (int place = 0; place < zodiac::signs; ++place) {
    const int stone = zodiac::setIn(place);
    List_Zodiac[size_t(place)].SetIcon(stone);
    if (stone == 0) continue;
    GameMain::SoundEffect("Sound_Twelve_Equip", false, true);
    shine(place);
    co_await seconds(0.1);
  }
  above<UICon_ZodiacStone>(*this).ClickSubTab(0);
  SetInfo();
  shineBehind();
}
