#pragma once
#include "features/inventory/older/ItemIcon.h"
#include "net/packets/Shared.h"
#include "ui/Helpers.h"

enum class RestoreType { Normal = 0, Cash = 1 };
enum class RestoreMainTab { All = 0, Weapon = 1, Armor = 2, Accessories = 3, Accessories_Cash = 4 };

namespace NetworkMain {
enum : int { RestoreNormal = 0, RestoreCash = 1, RestoreItem = 2 };  // the first two ask for a list
void RestoreEventProcess(int type, uint16_t Categorie_1, uint16_t Categorie_2, int Page, uint64_t ItemUnique);
// The same, but no sooner than three seconds after the last one; a newer one takes its place.
void RestoreEventProcess_Wait(int type, uint16_t Categorie_1, uint16_t Categorie_2, int Page, uint64_t ItemUnique);
}  // namespace NetworkMain

class ListItem_RestoreEvent : public ListItem {
 public:
  Child<ItemIcon> _ItemIcon{this, "_ItemIcon"};
  WIDGETS(Text_Name)
  CLICKS(ClickListItem)
  void show(const ItemInfo& item);
  void ClickListItem() override;
  Vec2 ownSize() const override { return {780, 112}; }
};

// With a ticket the player gets back a piece of equipment that he has lost: his own, or one from the shop.
class RestoreEventUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  WIDGETS(Text_Title, InnerTabContainer, Text_Page, Text_Detail_Title, Text_Detail_Content, Button_Type1_Restore,
          Button_Guides, Button_Before, Button_Next, Obj_NoneList)
  Widgets Button_Type1_Tab{this, "Button_Type1_Tab", 4}, Image_Tab{this, "Image_Tab", 4}, Text_Tab{this, "Text_Tab", 4};
  Widgets Button_Type1_InnerTab{this, "Button_Type1_InnerTab", 8}, Text_InnerTab{this, "Text_InnerTab", 8};
  Rows<ListItem_RestoreEvent> ScrollRect_Restore{this, "ScrollRect_Restore"};
  CLICKS(ClickRestore, ClickExplain, ClickPage)
  CLICKS_EACH(4, ClickRestoreMainTab)
  CLICKS_EACH(8, ClickRestoreInnerTab)

  using UICon::Open;
  void Open(RestoreType type);
  void onBuilt() override;
  void fill() override;
  void ClickRestoreMainTab(int tab);
  void ClickRestoreInnerTab(int place);
  void ClickPage(int by);
  void choose(uint64_t unique);  // 0: none
  void ClickRestore();
  void ClickExplain();
  void RestoreListResult(std::span<const ItemInfo> items, int cur, int last);

 private:
  struct Asked {
    RestoreMainTab tab{};
    int kind = 0, page = 1;
    bool operator==(const Asked&) const = default;
  };
  void GetRestoreItemList();
  bool cash() const { return RestoreType_ == RestoreType::Cash; }
  std::string title() const { return cash() ? "상점 장비 복구" : "일반 장비 복구"; }
  void showPage();

  RestoreType RestoreType_ = RestoreType::Normal;
  Asked now_;
  std::optional<Asked> asked_;  // of the last list
  int LastPage = 1;
  OrderedMap<uint64_t, ItemInfo> dicRestoreItem;
  uint64_t uClickedUnique = 0;
  Tabs tabs_{Text_Tab, Image_Tab};
};
