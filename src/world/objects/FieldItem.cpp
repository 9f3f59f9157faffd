#include "world/objects/FieldItem.h"

#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "world/effects/Effects.h"

namespace {
const _TextData_ItemInfo_New* row(int item) {
  return TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.find(item);
}
}  // namespace

void FieldItem::Lie(Cell tile, FieldId fieldUnique, int index, bool bound) {
  dropRoutine.stop();
  Init(tile, fieldUnique, CharacterType::FIELDITEM, DeadOrAlive::ALIVE, 0, false);
  deadOrAlive = DeadOrAlive::ALIVE;
  itemIndex = index, boundType = bound;
  askedUntil = refusedUntil = 0;
  plate->Text_Name = "";
  const auto* item = row(index);
  _ModelSocket->SetModel(MODEL_TYPE::ITEM, item ? item->strItem_Sprite : "Item", false);
  SetItemEffect();
}
void FieldItem::OnRemove() {
  Clickable::OnRemove();
  ReleaseEffect();
  _ModelSocket->RemoveModel();
}

std::string FieldItem::GetName() const {
  const auto* item = row(itemIndex);
  return item ? item->strItem_Name : "";
}
void FieldItem::SetNameText() {
  const auto* item = row(itemIndex);
  if (!item) return;
  plate->Text_Name = item->GetName(boundType);
  plate->Text_Name.textColor(TextDataHolder::GetTextData_ItemInfo().GetItemColor(item->iItem_ItemRank, false));
}

void FieldItem::SetItemEffect() {
  ReleaseEffect();
  constexpr const char* glows[] = {"UI_DropItem_Middle", "UI_DropItem_Superior", "UI_DropItem_Rare", "UI_DropItem_Hero",
                                   "UI_DropItem_Legend"};
  const auto* item = row(itemIndex);
  if (!item || item->iItem_ItemRank < 2 || item->iItem_ItemRank > 6) return;
  _ItemEffect = GameMain::OutPoolEffect(nullptr, glows[item->iItem_ItemRank - 2], object().position());
  if (!_ItemEffect) return;
  _ItemEffect->object().setParent(_bodyTr.get());
  _ItemEffect->object().setLocalPosition({});
}
void FieldItem::ReleaseEffect() {
  if (_ItemEffect) _ItemEffect->giveBack();
  _ItemEffect = nullptr;
}

void FieldItem::DoDropEffect(Cell from, float delay) { dropRoutine = start(DropProcess(from, delay)); }

Routine FieldItem::DropProcess(Cell from, float delay) {
  ReleaseEffect();
  _ModelSocket->object().hide();
  co_await seconds(delay);
  _ModelSocket->object().show();
  if (!row(itemIndex)) co_return;  // nothing is known of it: it just lies there
  SetNameText();
  const Vec3 start = ComputePosition(CelltoWorld(from)), end = ComputePosition(CelltoWorld(finaltilexy));
  const Vec3 middle = (start + end) / 2 + Vec3{0, 6, 0};
  constexpr float time = 0.3f;
  for (float passed = 0; passed < time; passed += Clock::frameTime()) {
    const float part = passed / time;
    if (_ModelSocket->_Model) _ModelSocket->_Model->size = 0.5f + 0.5f * part;
    object().setPosition(lerp(lerp(start, middle, part), end, part));
    co_await nextFrame;
  }
  if (_ModelSocket->_Model) _ModelSocket->_Model->size = 1;
  InitPosition(finaltilexy);
  SetItemEffect();
}
