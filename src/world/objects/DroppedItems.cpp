#include "core/HudHooks.h"
#include "data/interface/TextData_ErrorMsg.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "net/DetailWords.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "ui/services/CanvasManager.h"
#include "world/control/PlayerControl.h"
#include "world/effects/AfterImage.h"
#include "world/objects/FieldItem.h"
#include "world/objects/FieldMessages.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/SoundService.h"

namespace {
const net::Handler onAppear(&NetworkProcess::ReceiveFieldItemAppear), onCreate(&NetworkProcess::ReceiveFieldItemCreate),
    onDisappear(&NetworkProcess::ReceiveFieldItemDisappear), onPickup(&NetworkProcess::ReceiveFieldItemPickup),
    onOwner(&NetworkProcess::ReceiveFieldOwner);

// Dropped: it flies out of the tile `from`.
void create(FieldId unique, FieldId owner, Cell tile, int index, std::optional<Cell> from) {
  if (FieldObjectManage::find(unique)) return Log::error("Field item appear & already exist unique :{}", unique);
  if (!NetworkProcess::CheckTile(unique, tile)) return;
  if (!from && !TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.contains(index))
    return Log::error("Field item without a row: {} / {}", index, unique);
  FieldItem& item = FieldObjectManage::makeItem();
  item.Lie(tile, unique, index, false);
  if (from)
    item.DoDropEffect(*from, 0.6f);
  else
    item.SetNameText();
  item.ownerUnique = owner;
  FieldObjectManage::add(item);
  CanvasManager::CanvasIn(unique);
  FieldObjectManage::came.tell(item);
}
}  // namespace

void NetworkProcess::ReceiveFieldItemAppear(const SP_FieldItem_Appear& item) {
  create(item.uFieldUnique, item.uOwnerUnique, tileOf(item._position), item.itemIndex, {});
}
void NetworkProcess::ReceiveFieldItemCreate(const SP_FieldItem_Create& item) {
  create(item.uFieldUnique, item.uOwnerUnique, tileOf(item._position), item.itemIndex, tileOf(item._position2));
}
void NetworkProcess::ReceiveFieldItemDisappear(const SP_FieldItem_DisAppear& item) {
  if (const auto* gone = FieldObjectManage::as<FieldItem>(item.uFieldUnique))
    AfterImage::StartAfterImage(gone->_ModelSocket->modelName(), gone->_ModelSocket->object().position());
  else
    Log::error("Unkown field item:{}", item.uFieldUnique);
  FieldObjectManage::RemoveFieldObject(item.uFieldUnique);
}

void NetworkProcess::SendFieldItemPickup(FieldId unique) {
  Log::log("CM_FIELD_ITEM_PICKUP : {}", unique);
  NetworkMain::SendPacket(CP_FieldItem_Pickup{.uFieldUnique = unique});
}
void NetworkProcess::ReceiveFieldItemPickup(const SP_FieldItem_Pickup& result) {
  constexpr double pause = 10;
  if (const auto item = FieldObjectManage::as<FieldItem>(result.uFieldUnique))
    item->askedUntil = 0, item->refusedUntil = result.iResult != 0 ? Clock::realTime() + pause : 0;
  if (result.iResult != 0) {
    TextDataHolder::GetTextData_ErrorMsg().UseMsg(result.iResult);
  } else {
    Log::log("SM_FIELD_ITEM_PICKUP : suc({})", result.uFieldUnique);
    const auto* row = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.find(result.iItemIndex);
    if (row) GameMain::SoundEffect("Sound_Looting_Item", false, true);
    constexpr int looted = 4;
    if (row && row->iItem_Broadcast == 1) hud::announce(looted, row->iItem_Index, 0);
  }
  PlayerControl::ClearAllAction();
}

void NetworkProcess::ReceiveFieldOwner(const SP_Field_Owner& owner) {
  Clickable* const one = FieldObjectManage::find(owner.uNPCUnique);
  if (!one) return Log::error("SetFieldOwner - Not found field unique :{}", owner.uNPCUnique);
  one->ownerUnique = owner.uOwnerUnique;
  if (PlayerControl::targetclickable == one && !FieldObjectManage::isMe(owner.uOwnerUnique) &&
      !PlayerControl::isTargetMine(*one))
    PlayerControl::ClearAllAction();  // what is somebody else's now
  FieldObjectManage::changed.tell(*one);
}
