#include "features/relics/older/RelicUIContainer.h"

#include "core/Wallet.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Lists.h"
#include "engine/scene/Follow.h"

void RelicRuleInfo::InfoTab(int tab) {
  constexpr const char* rules[] = {"Relic_Explain", "RelicItem_Explain"};
  if (tabs_.pick(tab)) InfoText = brokenLines(TextDataHolder::GetTextData_Define().text(rules[tab]));
}

void RelicUIContainer::onBuilt() {
  OblationCon->forgets = false;  // closing does
  follow(*this, relics::changed, [this] { draw(); });
}
void RelicUIContainer::onEnabled() { RelicRuleInfoObject->hide(); }
void RelicUIContainer::fill() {
  seenTributes_.clear();
  ClickMainTab(Regist);
}
void RelicUIContainer::leave() {
  Close();
  const auto isSeen = [this](int tribute) { return holds(seenTributes_, tribute); };
  const std::vector<int>& fresh = relics::newTributes;
  if (std::all_of(fresh.begin(), fresh.end(), isSeen)) relics::newTributes.clear();
}
void RelicUIContainer::ClickMainTab(int tab) {
  if (!tabs_.pick(tab)) return;
  RegistCon->setActive(tab == Regist);
  OblationCon->hide();
  if (tab == Oblation) {
    seenTributes_ = relics::newTributes;
    OblationCon->Open();
  }
  draw();
}
void RelicUIContainer::OnItemsChanged() {
  if (RegistCon->activeSelf()) RegistCon->refresh();
  draw();
}
void RelicUIContainer::draw() {
  RelicEnergyText = grouped(GameMain::relicEnergy);
  Image_Badge_RelicRegistTab.shown(RelicRegistCon::isNew());
  Image_Badge_RelicOblationTab.shown(!relics::newTributes.empty());
  if (OblationCon->activeSelf()) OblationCon->draw();
}
