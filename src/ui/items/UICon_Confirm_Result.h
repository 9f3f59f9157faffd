#pragma once
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/framework/PopUp.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/lists/Rows.h"

// What the player has received: money first, then items.
class UICon_Confirm_Result : public PopUp {
 public:
  WIDGETS(Text_Title)
  Rows<ListItem_Item_S> _infinitScroll{this, "_infinitScroll", {.perLine = 5, .row = {124, 124}}};
  using UICon::Open;
  void Open(const std::vector<int>& index, const std::vector<bool>& boundType, const std::vector<int>& Counts,
            const std::string& Title, const UIManager::Costs& costs);
  void Open(const std::vector<ItemLiveData_New>& items, const std::string& Title, const UIManager::Costs& costs);
  void ClickListItem(SceneObject& row) override;
  void onBuilt() override;

 private:
  struct Gain {
    int item = 0;  // 0: money
    bool bound = false;
    int64_t count = 0;
    enum_CostType money{};
  };
  std::vector<Gain> gains_;
};
