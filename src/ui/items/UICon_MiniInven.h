#pragma once
#include "ui/framework/UICon.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/lists/Rows.h"

class ListItem_MiniInven : public ListItem {
 public:
  Child<ItemIcon_New> _ItemIcon{this, "_ItemIcon"};
  WIDGETS(_Text_ItemName, _Obj_ItemExplain, _Text_ItemStats, _Text_Count, _Text_MaxLock, _Image_Blur, _Image_Lock,
          _Image_Selected)
  CLICKS(ClickListItem)
  void ClickListItem() override;
  Vec2 ownSize() const override { return {656, 128}; }
};

// The player chooses one of his items: as a material, or for a collection. What he could use but doesn't have is shown
// dimmed.
//   withScreen<UICon_MiniInven>([=](auto& picker) { picker.Open_For_DetailType({45}, [](const auto& item) { … }); });
class UICon_MiniInven : public UICon {
 public:
  using Chosen = std::function<void(const ItemLiveData_New& item)>;
  WIDGETS(Window, _Text_Title, _Button_Confirm)
  Rows<ListItem_MiniInven> _infinitScroll{this, "_infinitScroll"};
  CLICKS(ClickSelectItem)

  void Open_For_Unique(std::vector<uint64_t> items, Chosen chosen);
  void Open_For_DetailType(const std::vector<int>& types, Chosen chosen);
  void Open_For_Index(const std::vector<int>& items, bool missingToo, Chosen chosen);
  static bool booksTake(const ItemLiveData_New& item);  // neither worn nor locked nor bound
  void Open_For_SuJibInfo(int place, Chosen chosen);    // of a collection
  void Open_For_DogamInfo(int entry, Chosen chosen);    // of the item book
  // `onlyFill`: the single fitting item goes where it is wanted, without a choice.
  void Open_For_MakeIndex(int recipe, int group, bool onlyFill, uint64_t selected, Chosen chosen);
  // The item that transcends, or what is given for it; `placed` are in use already.
  void Open_For_TranscendenceItemCon(int item, int reinforcement, bool main, const std::vector<uint64_t>& placed,
                                     Chosen chosen);
  static std::vector<uint64_t> transcending(int item, int reinforcement, bool main);  // what fits, placed or not
  enum class Enchants { Equipment, Others, WithCash };
  void Open_For_EnchantMaterial(Enchants what, bool single, uint64_t selected, Chosen chosen);
  void Open_For_OptionMaterial(int rank, uint64_t selected, Chosen chosen);  // -1: all
  void Open_For_RelicMaterial(int part, uint64_t selected, Chosen chosen);
  void Open_For_SinsungMaterial(bool ofBeasts, uint64_t selected, Chosen chosen);

  void ClickListItem(SceneObject& row) override;
  void ClickSelectItem();
  void Close() override;
  void OnItemsChanged() override { select(offer_.selected); }
  void onBuilt() override;

 private:
  struct Offer {
    std::string title;  // its text key
    std::vector<uint64_t> owned;
    std::vector<int> missing = {};
    bool asInBag = false;  // in its order; else sorted by what they are
    std::function<std::vector<std::string>(const _TextData_ItemInfo_New& item)> explains = {};  // three lines
    uint64_t selected = 0;
    enum { Middle, Broad, Beside } place = Middle;  // broad for what it explains, beside what is worked on
  };
  void offer(Offer offer, Chosen chosen);
  void materials(Offer offer, const std::vector<int>& fitting, Chosen chosen);
  void select(uint64_t unique);
  Offer offer_;
  Chosen chosen_;
};
