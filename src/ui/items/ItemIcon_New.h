#pragma once
#include "core/Icons.h"
#include "core/ItemLiveData.h"
#include "data/CostType.h"
#include "engine/scene/Listed.h"
#include "engine/ui/View.h"
#include "ui/dialogs/ItemPictures.h"

struct _TextData_ItemInfo_New;

// Which of an icon's marks show.
enum class enum_ItemIcon_Type : int {
  Basic = 0,
  Equip,  // in lists of what the player owns
  Quickslot,
  Gem,
  SomeThing,
  Item_Detail,  // beside its own texts: no count
  Item_Detail_No_LockImage,
  Craft,
  Only_ItemIcon,
  Exchange_History,
  Null
};

// One place for a thing: an item of the player's, one that is only known by its index, a skill, an amount of money or
// any picture. Each setter shows all of it anew:
//   Child<ItemIcon_New> itemIcon{this, "itemIcon"};   itemIcon->SetItemIcon(item);   itemIcon->SetItemIcon(301, false,
//   5);
class ItemIcon_New : public View, public Listed<ItemIcon_New> {
 public:
  WIDGETS(Image_ItemIcon, Image_GradeBg, Text_Up, Text_Upgrade, Image_Equip, Image_NotWearable, Image_Lock)
  Widget Image_AutoBuy{this, "Image_AutoBuy", Widget::Optional},
      _SimplePresetIcon{this, "_SimplePresetIcon", Widget::Optional}, _Obj_ETC{this, "_Obj_ETC", Widget::Optional},
      _Image_Blur{this, "_Image_Blur", Widget::Optional}, _Image_Fail{this, "_Image_Fail", Widget::Optional},
      EFF_Rank{this, "EFF_Rank", Widget::Optional},                              // a light on the frame of what is rare
      _Eff_TranscendenceItem{this, "_Eff_TranscendenceItem", Widget::Optional};  // a star
  Widgets _PersetObjects{this, "_PersetObjects", 3};

  // What it shows.
  std::optional<ItemLiveData_New> LiveData;  // a copy of the player's item
  const _TextData_ItemInfo_New* itemInfo = nullptr;
  int index = 0;  // of the item or the skill; 0: none
  bool boundType = false;
  int UpOrCnt = 0;  // its reinforcement or count; a skill's level
  uint64_t unique() const { return LiveData ? LiveData->unique : 0; }

  void SetItemIcon(const ItemLiveData_New* liveData,
                   enum_ItemIcon_Type iUIType = enum_ItemIcon_Type::Basic);  // none: empty
  void SetItemIcon(const ItemLiveData_New& liveData, enum_ItemIcon_Type iUIType = enum_ItemIcon_Type::Basic) {
    SetItemIcon(&liveData, iUIType);
  }
  void SetItemIcon(int index, bool boundType, int upOrCnt, enum_ItemIcon_Type iUIType = enum_ItemIcon_Type::Basic);
  void SetDirectly(const std::string& sprite, int64_t count, AtlasType atlas, int upOrCnt = 0);
  void SetDirectly_Goods(enum_CostType goods, uint32_t var);
  void SetSkill(int Skillindex, int level);  // at its first level where there is no such one
  void Init();                               // empty

  // After a setter.
  void SetGradeBg(int rank);
  void SetColor(Color color) { Image_ItemIcon.color(color); }
  void SetText_UpCount_Custum(int64_t UpOrCount);
  void Set_AutoBuy(bool on) { Image_AutoBuy.shown(on); }
  void SetFail(bool on);
  virtual void levelRose();  // the player's: he may use it now
  void SetBlur(bool on);
  int GetCurruntRank() const;

  CLICKS(ClickItemIcon, ClickLockItem)
  virtual void ClickItemIcon();                  // its details
  static inline Ref<ItemIcon_New> opensDetails;  // the one whose details come next
  void ClickLockItem();                          // asks the server
  void onBuilt() override;
  Vec2 ownSize() const override { return {124, 124}; }

  static std::string SetUporCnt(int64_t count);       // 10,000; 1만; 2억
  static std::string GetGoodsByLoc(uint32_t amount);  // 9999; 1만; 2억

 private:
  enum class Shows { Nothing, Item, Skill, Picture } shows_ = Shows::Nothing;
  void clear();
  void picture(const Sprite& sprite, const std::string& number);
  void drawItem(enum_ItemIcon_Type type);
};
