#include "features/awakening/UICon_Awakening.h"

#include "core/Icons.h"
#include "ui/dialogs/Openers.h"

SCREEN(UICon_Awakening, UICon_Awakening, Full, UIMiddle, 0)

void UI_Awakening_SubTab::ClickListItem() { above<UICon_Awakening>(*this).OnClickSubTab(int(DataKey)); }

void UICon_Awakening::onBuilt() {
  _List_UI_SubTabSet.fill([this](UI_Awakening_SubTab& row, int i) {
    const auto& page = *awakening::page(pages_[size_t(i)]);
    row.DataKey = page._i32PageIndex;
    row._Text_Name = page._GroupName;
    UIManager::SetTextColor(_List_UI_SubTabSet.chosen() == row.DataKey ? enum_TextColor::Yellow : enum_TextColor::White,
                            row._Text_Name);
    row._Image.sprite(UIManager::GetJobIcon(PCJob_4725K(page._i32HighGroup), 2).name);
  });
}

void UICon_Awakening::fill() {
  const auto& classes = awakening::table().m_dicTextData_GroupData_Awakening;
  for (int i = 0; i < awakening::classes; ++i) _Text_MainTab[size_t(i)].shown(classes.contains(i + 1));
  if (!classes.empty()) OnClickMainTab(classes.begin()->first);
}

bool UICon_Awakening::waits() {
  const bool busy = control_Awakening_Awake->bCheckIsAnim();
  if (busy) toast("잠시 기다려 주세요");
  return busy;
}
void UICon_Awakening::OnClickMainTab(int weaponClass) {
  const auto* pages = awakening::table().m_dicTextData_GroupData_Awakening.find(weaponClass);
  if (waits() || !pages || !tabs_.pick(weaponClass - 1)) return;
  tabs_.whitenOthers();
  pages_.clear();
  for (const auto& [tier, page] : *pages) pages_.push_back(page._i32PageIndex);
  _List_UI_SubTabSet.count(pages_.size());
  OnClickSubTab(pages_.at(0));
}
void UICon_Awakening::OnClickSubTab(int page) {
  if (waits()) return;
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // of the last one's material
  _List_UI_SubTabSet.choose(page);
  _List_UI_SubTabSet.refresh();
  control_Awakening_Awake->OpenTab(page);
}

void UICon_Awakening::ReserveServer_AwakeningResult(int result, int node) {
  control_Awakening_Awake->OnAwakeResult_New2(result, node);
}
void UICon_Awakening::OnClickHelp() {
  UIManager::ConfirmWin_Explain(tr("UI.AWAKE.HELP.EXPAIN"), tr("UI.AWAKE.HELP.TITLE"));
}
