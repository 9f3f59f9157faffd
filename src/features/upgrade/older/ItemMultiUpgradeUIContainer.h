#pragma once
#include "core/Wallet.h"
#include "engine/scene/Follow.h"
#include "features/upgrade/batch/UpgrdeMultiCon.h"
#include "features/upgrade/older/ItemScrolls.h"
#include "features/upgrade/older/Materials.h"
#include "ui/framework/BackKey.h"
#include "ui/framework/UICon.h"

// The older batch: items of one grade take a step each, or go on, pass after pass, until all have come to a level. It
// opens from a stone's detail.
class ItemMultiUpgradeUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  WIDGETS(txt_MyCoin, txt_UseCoin, m_UpgradeButton, txt_UpgradeButton, m_ExceptionCheck, m_BlockInventory,
          m_InfoContainer, m_Text_Info)
  Child<ItemMultiInfinityScroll> m_ItemInfinityScroll{this, "m_ItemInfinityScroll"};
  Children<UpgradeInvenListItem> m_SelectedUpgradeItems{this, "m_SelectedUpgradeItems", 18};
  Children<TargetUpgradeLevel> obj_LevelSelects{this, "obj_LevelSelects", upgrades::highest};
  Children<MaterialSlot> m_MaterialObject{this, "m_MaterialObject", 3};  // two stones and the charm
  Child<MaterialSlot> m_MaterialCash{this, "m_MaterialCash"};            // in place of them, for what the shop sells
  CLICKS(ButtonUpgradeClick, ButtonExceptionClick, ButtonInfoClick, ButtonInfoCloseClick)
  CLICKS_EACH(3, ClickMaterialButton)
  BACK_KEY(m_InfoContainer.shown() ? ButtonInfoCloseClick() : Close())

  static ItemMultiUpgradeUIContainer* now();  // that shows
  using UICon::Open;
  void Open(uint64_t _materialUnique);
  void onBuilt() override {
    follow(*this, GameMain::purseChanged, [this] { drawButton(); });
  }
  void fill() override { UpgradeComplete(); }
  void Close() override;
  void OnItemsChanged() override;
  void onFrame() override;

  void EquipItemSelect(uint64_t item);  // once more: it leaves
  void TargetLevelSelected(int level);  // 0: none, a step is enough
  void ClickMaterialButton(int material_Type);
  void ButtonExceptionClick();  // what has failed leaves the batch
  void ButtonInfoClick();
  void ButtonInfoCloseClick() { m_InfoContainer.hide(); }
  void ButtonUpgradeClick();

  // How a pass came out; the bag has it already.
  virtual void ItemMultiUpgradeResult(const std::vector<BatchOutcome>& outcomes);
  void refused();

 protected:
  static constexpr float m_EffectTime = 0.8f, m_StandTime = 0.5f;

 private:
  enum class Pass { None, Waits, Repeats, Ended };  // Repeats, Ended: the player looks at what has come of it
  void EquipInventorySetting();
  void EquipInventoryChange();
  void SelectedItemListUpdate();
  void draw();
  void drawMaterials();
  void drawButton();

  bool UpgradeAbleCheck();
  void Upgrade();
  void UpgradeCancle();
  void UpgradeComplete();

  MultiUpgradeItem* find(uint64_t item);
  GameMain::Owned first() const { return GameMain::owned(chosen_.empty() ? 0 : chosen_[0]); }  // binds the others
  std::vector<uint64_t> left();  // that the next pass takes
  int highestLevel() const;
  int64_t cost();
  bool charmFits();
  bool forCash() const { return chosen_.empty() ? m_bOpenCheongGangseog : older::isCash(first()); }
  MainItemIndex materialAt(int slot) const;

  std::vector<MultiUpgradeItem> m_MultiUpgradeItemDatas;
  std::vector<uint64_t> chosen_;  // in the order in which they came, each in its place
  MainItemIndex m_MaterialIndex = MainItemIndex::None;
  bool charm_ = false, m_ExceptionFail = false, m_bOpenCheongGangseog = false;
  int m_SelectLevel = 0;
  Pass pass_ = Pass::None;
  float m_Time = 0;          // since the reply
  bool m_ResultGet = false;  // the places show how it came out
};

// The same, whose places tell the player of each result.
class ItemMultiUpgradeUIContainer_New : public ItemMultiUpgradeUIContainer {
 public:
  void ItemMultiUpgradeResult(const std::vector<BatchOutcome>& outcomes) override;
  std::string layoutName() const override { return "ItemMultiUpgradeUIContainer"; }
};
