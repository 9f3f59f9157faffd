#include "features/zodiac/ZodiacSettingCon.h"

#include "engine/ui/Taps.h"
#include "features/draws/CardStats.h"
#include "features/zodiac/ZodiacStones.h"
#include "ui/Helpers.h"

void ZodiacSettingCon::onBuilt() {
  for (const auto* icon : {&_PrevIcon, &_ChangeIcon}) (*icon)->object().need<Control>().touchable = false;
}

void ZodiacSettingCon::SetStat(int stone) {
  const auto* its = zodiac::row(stone);
  if (!its) return object().hide();
  stone_ = stone;
  const int set = zodiac::setIn(its->iType - 1);
  const bool compares = set != 0 && set != stone;
  const auto card = cardKind(GachaType::ZODIAC).card;
  const int first = compares ? set : stone;
  const StatFuntion::Stats stats = statsOf(card(first));
  _PrevIcon->SetIcon(first, true);
  Text_CurrentStoneName = colored(*card(first));
  Text_CurrentStoneStat = statLines(stats);
  _DecoCon.shown(!compares);
  _ArrowCon.shown(compares);
  ChangeCon.shown(compares);
  if (compares) {
    _ChangeIcon->SetIcon(stone, true);
    Text_ChangeStoneName = colored(*card(stone));
    Text_ChangeStoneStat = comparedStats(&stats, statsOf(card(stone)));
  }
  Taps::relabel(Text_BtnText, set == stone ? "장착 해제" : "장착");
  Img_Button.look(set == stone ? "button.plain" : "button");
  usable(Img_Button, zodiac::held(stone) > 0 || set == stone);
  show();
}

void ZodiacSettingCon::ClickSet() {
  const auto* its = zodiac::row(stone_);
  if (!its) return;
  const bool set = zodiac::isSet(stone_);
  if (set || zodiac::held(stone_) > 0) NetworkMain::RegistZodiacStone(its->iType - 1, set ? 0 : stone_);
}
