#include "features/fortune/UICon_ConfirmWin_FortuneAllSet.h"

#include "engine/base/Lists.h"
#include "ui/dialogs/FeatureWindows.h"

WINDOW(UICon_ConfirmWin_FortuneAllSet, UICon_ConfirmWin_FortuneAllSet, Small, UIHigh, 0)
OPENS(ConfirmWin_FortuneAllSet, UICon_ConfirmWin_FortuneAllSet, Open)

namespace {
const TextData_FortuneDestinyInfo& table() { return TextDataHolder::GetTextData_FortuneDestinyInfo(); }
}  // namespace

void Listitem_FortuneAllSet::Set(const _TextData_FortuneDestinyInfo& set, bool reached) {
  Text_SetName = tr("UI.FORTUNE.ALL_SET.SET_NAME",
                    {{"<SETCOUNT>", std::to_string(set.iFortune_Step)}, {"<SETNAME>", set.str_SetName}});
  Text_Effect = fortune::textOf(set);
  for (Widget* text : {&Text_SetName, &Text_Effect})
    text->textColor(reached ? colors::white : Color{0.5f, 0.5f, 0.5f, 1});
}

void UICon_ConfirmWin_FortuneAllSet::Open(int tab) {
  const auto* colors = table().m_dicTextData_FortuneDestinyGroup.find(tab);
  if (!colors) return;
  tab_ = tab;
  Open();
  const std::vector<int> keys = colors->keys();
  for (size_t i = 0; i < _Text_SubTabList.size(); ++i) {
    _Text_SubTabList[i].shown(i < keys.size());
    if (i < keys.size()) _Text_SubTabList[i] = colors->at(keys[i]).str_SetName;
  }
  ClickSubTab(0);
}

void UICon_ConfirmWin_FortuneAllSet::ClickSubTab(int index) {
  const std::vector<int> colors = table().m_dicTextData_FortuneDestinyGroup.at(tab_).keys();
  if (size_t(index) >= colors.size() || !tabs_.pick(index)) return;
  const auto reached = GameMain::reachedFortuneSets(tab_);
  size_t row = 0;
  for (const auto& [key, set] : table().m_dicTextData_FortuneDestinyInfo) {
    if (set.iFortune_Type != tab_ || set.iSet_Type != colors[size_t(index)] || row >= _ListItem_FortuneAllSet.size())
      continue;
    _ListItem_FortuneAllSet[row].show();
    _ListItem_FortuneAllSet[row++].Set(set, holds(reached, &set));
  }
  for (; row < _ListItem_FortuneAllSet.size(); ++row) _ListItem_FortuneAllSet[row].hide();
  readFromTop(*this);
}
