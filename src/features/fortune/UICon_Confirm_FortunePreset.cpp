#include "features/fortune/UICon_Confirm_FortunePreset.h"

#include "core/Items.h"
#include "core/PlayData.h"
#include "engine/base/Lists.h"

SCREEN(UICon_Confirm_FortunePreset, UICon_Confirm_FortunePreset, Small, UIHigh, 0)

void EquipAndFortunePresetTab::SetActive(bool on) {
  UIManager::SetTextColor(on ? enum_TextColor::Yellow : enum_TextColor::Gray, _TabNameText);
  _SelectedObejct.shown(on);
}

void UICon_Confirm_FortunePreset::onBuilt() {
  for (size_t i = 0; i < _MainTab.size(); ++i) _MainTab[i]._TabNameText = fmt::format("세트 {}", i + 1);
  for (int tab = 0; tab < fortune::tabs; ++tab) {
    _Text_Fortune[size_t(tab)] = TextDataHolder::GetTextData_FortuneInfo().m_dicTextData_FortuneInfoTab.get(tab);
    _DropDown_FortunePreset[size_t(tab)].onChange([this, tab](float line) {
      const auto& open = GameMain::List_FortunePreset;
      if (line >= 0 && size_t(line) < open.size()) chosen(tab) = open[size_t(line)];
    });
  }
}
void UICon_Confirm_FortunePreset::fill() {
  set_ = 0;
  take();
  NetworkMain::SendFortunePresetInfo();
}
void UICon_Confirm_FortunePreset::take() {
  const auto& open = GameMain::List_FortunePreset;
  pages_ = GameMain::equipAndFortunePresetData;
  for (int& page : pages_)  // what shows is what will be sent
    if (!open.empty() && !holds(open, page)) page = open[0];
  ClickMainTab(set_);
}

void UICon_Confirm_FortunePreset::ClickMainTab(int set) {
  set_ = set;
  for (int i = 0; i < sets; ++i) {
    _MainTab[size_t(i)].setActive(i < std::max(int(PlayData::_iPresetCount), sets - 1));
    _MainTab[size_t(i)].SetActive(i == set);
  }
  const auto& open = GameMain::List_FortunePreset;
  std::vector<std::string> lines;
  for (const int page : open) lines.push_back(fmt::format("역술 프리셋 {}", page + 1));
  for (int tab = 0; tab < fortune::tabs; ++tab) {
    Widget& choice = _DropDown_FortunePreset[size_t(tab)];
    choice.options(lines);
    choice.touchable(!lines.empty());
    const auto line = std::find(open.begin(), open.end(), chosen(tab));
    choice.setQuietly(line == open.end() ? 0.0f : float(line - open.begin()));
  }
}
void UICon_Confirm_FortunePreset::Click_PresetApplyButton() { NetworkMain::SendFortunePresetApply(pages_); }
