#include "features/zodiac/ZodiacGahoSelect.h"

#include "core/Names.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/zodiac/UICon_ZodiacStone.h"

std::string statOfStones(int stat, int value) {
  return replaced(TextDataHolder::GetTextData_ItemInfo().GetStatData(stat, value), "+ ", "+");
}
std::string statsOfBlessing(const ZodiacEffectData& blessing) {
  std::string text;
  for (size_t i = 0; i < blessing.List_EffIndex.size() && blessing.List_EffIndex[i] != 0; ++i)
    text += (text.empty() ? "" : "\n") + statOfStones(blessing.List_EffIndex[i], blessing.List_EffValue[i]);
  return text;
}

void ListItem_ZodiacGaho::SetText(const ZodiacEffectData& blessing) {
  iIndex = blessing.iIndex;
  Text_GahoName = fmt::format("{}({})", tr("UI.ZodiacStone.Gaho." + std::to_string(blessing.iType)),
                              UIManager::GetGradeName(blessing.iGrade));
  Text_GahoName.textColor(TextDataHolder::GetTextData_ItemInfo().GetItemColor(blessing.iGrade, false));
  Text_GahoEff = statsOfBlessing(blessing);
}
void ListItem_ZodiacGaho::ClickGaho() { above<ZodiacGahoSelect>(*this).SelectGaho(iIndex); }

void ZodiacGahoSelect::onBuilt() { CurrentGaho->object().need<Control>().touchable = false; }

void ZodiacGahoSelect::Open(const OrderedMap<int, ZodiacEffectData>& candidates, int current) {
  const ZodiacEffectData* its = candidates.find(current);
  CurrentGaho->object().setActive(its);
  Text_NoneGaho.shown(!its);
  if (its) CurrentGaho->SetText(*its);
  size_t place = 0;
  for (const auto& [stone, blessing] : candidates)
    if (place < List_Gaho.size()) List_Gaho[place++].SetText(blessing);
  for (size_t i = 0; i < List_Gaho.size(); ++i) List_Gaho[i].object().setActive(i < place);
  SelectGaho(0);
  show();
}
void ZodiacGahoSelect::SelectGaho(int stone) {
  SelectGahoIdx = stone;
  for (const auto& row : List_Gaho) row->Image_Selected.shown(stone != 0 && row->iIndex == stone);
}
void ZodiacGahoSelect::Click_SelectButton() {
  if (SelectGahoIdx != 0) NetworkMain::RegistZodiacStone(zodiac::blessing, SelectGahoIdx);
  above<UICon_ZodiacStone>(*this).CloseGaho();
}
