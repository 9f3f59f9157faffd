#include "features/crafting/UICon_Confirm_MakeResult.h"

#include "core/TextColors.h"
#include "core/Texts.h"
#include "features/crafting/UICon_Make.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemTexts.h"

WINDOW(UICon_Confirm_MakeResult, UICon_Confirm_MakeResult, Small, UIHigh, 0)
OPENS(Confirm_MakeResult, UICon_Confirm_MakeResult, Result)

void UICon_Confirm_MakeResult::Result(int makeindex, int successcnt, int failcnt, int perpectcnt, int) {
  const crafting::Recipe* recipe = crafting::recipe(makeindex);
  if (!recipe) return;
  Open();
  using enum enum_TextColor;
  struct Outcome {
    const char* text;
    int item, count;
    enum_TextColor color;
  };
  const Outcome outcomes[] = {
      {"UI.Confirm.MakeResult.Great", recipe->iMakeItem_GreatSuccessIndex, perpectcnt, HyperLink_Blue},
      {"UI.Confirm.MakeResult.Success", recipe->iMakeItem_SuccessIndex, successcnt, Green},
      {"UI.Confirm.MakeResult.Fail", recipe->iMakeItem_SuccessIndex, failcnt, Red}};
  size_t used = 0;
  for (const auto& [text, item, count, color] : outcomes) {
    if (count < 1) continue;
    MakeResult& row = List_MakeItem_Result[used++];
    row.ItemIcon->SetItemIcon(item, recipe->bMakeItem_SuccessRoundType, 0);
    ui::nameItem(*row.ItemIcon, row.Text_Name);
    row.Text_Result = tr(text);
    row.Text_Count = fmt::format(" x {}", count);
    for (Widget* label : {&row.Text_Result, &row.Text_Count}) UIManager::SetTextColor(color, *label);
  }
  for (size_t i = 0; i < List_MakeItem_Result.size(); ++i) List_MakeItem_Result[i].setActive(i < used);
}

void UICon_Confirm_MakeResult::Close() {
  UICon::Close();
  if (auto* screen = shown<UICon_Make>()) {
    screen->ValueUpdate(1);
    screen->Sort_MakeItemList(false);
  }
}
