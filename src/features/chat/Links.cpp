#include "features/chat/Links.h"

#include "core/Hub.h"
#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "data/characters/TextData_WarpInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/worldmap/UICon_WorldMap.h"
#include "net/DetailWords.h"
#include "net/ItemLink.h"
#include "net/packets/Social.h"
#include "startup/definitions/MapManage.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"
#include "world/map/MyPlace.h"

std::string Chat_Hrf_Data::color() const { return UIManager::Get_enum_TextColor(enum_TextColor::HyperLink_Blue); }
std::string Chat_Hrf_Data::MakeHrf(std::string_view target) const {
  return fmt::format("<a href={}>{}</a>", target, UIManager::RichTextColor(color(), "[" + GetScreenString() + "]"));
}

// --- an item

chat::Link chat::linkTo(const ItemInfo_New& item) {
  ItemLiveData_New shown = ItemLiveData_New::from(item);
  if (!TextDataHolder::GetTextData_ItemInfo().find(shown.index)) return nullptr;
  return std::make_shared<Chat_Hrf_Data_item>(std::move(shown));
}
std::string Chat_Hrf_Data_item::GetScreenString() const {
  return TextDataHolder::GetTextData_ItemInfo().GetItemName(item.index, item.boundType, item.reinforcement, false);
}
std::string Chat_Hrf_Data_item::color() const {
  const auto* row = TextDataHolder::GetTextData_ItemInfo().find(item.index);
  return row ? UIManager::Get_enum_TextColor(UIManager::Get_enum_TextColor_Rank(row->iItem_ItemRank))
             : Chat_Hrf_Data::color();
}
void Chat_Hrf_Data_item::ClickLink() const {
  constexpr auto onlyToLook = enum_UICon_Item_DetailOpenType::BaseInfo;
  if (item.unique != 0) return UIManager::UIOpen_DetailItem(item, onlyToLook);
  UIManager::UIOpen_DetailItem(item.index, item.boundType, item.reinforcement, onlyToLook);
}
bool Chat_Hrf_Data_item::Send(const std::string& line, int channel) const {
  NetworkMain::SendPacket(CP_CHAT_ITEM{.iType = channel, .Msg = line, .stLinkedItem = packedItem(item)});
  return true;
}

// --- a place of the world map

std::string Chat_Hrf_Data_MapWarp::GetScreenString() const {
  return TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo.at(_i32WarpIndex).strWarp_Name;
}
std::string Chat_Hrf_Data_MapWarp::color() const { return UIManager::Get_enum_TextColor(enum_TextColor::White); }
void Chat_Hrf_Data_MapWarp::ClickLink() const { openWorldMapAt(_i32WarpIndex); }

// --- where a player stands

const InnerMapInfo* chat::areaOf(uint32_t position, uint32_t mapIndex) {
  const MapInfo* const map = GameMain::mapManage.GetMapInfo(int(mapIndex));
  return map ? map->innerMap(map->innerMapNumber(int(position >> 16), int(position & 0xFFFF))) : nullptr;
}
chat::Link chat::linkTo(uint32_t position, uint32_t mapIndex) {
  constexpr uint32_t firstNamed = 1001, lastNamed = 1003;  // other maps have no names that players know
  const InnerMapInfo* const area = position != 0 && mapIndex != 0 ? areaOf(position, mapIndex) : nullptr;
  if (!area || !area->_bCanWarp) return nullptr;
  const bool named = mapIndex >= firstNamed && mapIndex <= lastNamed;
  return std::make_shared<Chat_Hrf_Data_PCWarp>(position, mapIndex,
                                                named ? area->MapName : Chat_Hrf_Data_PCWarp::BASELOCALNAME);
}
chat::Link chat::linkToMyPlace() {
  const Cell me = GameMain::myTile();
  Link here = linkTo(NetworkMain::CombineXY(me.x, me.y), uint32_t(GameMain::MyMapIndex));
  if (!here) toast(tr("UI.MINIMAP.ERROR.MSG.1"));
  return here;
}
void Chat_Hrf_Data_PCWarp::ClickLink() const {
  if (LocalName == BASELOCALNAME) return;
  if (GameMain::silver < NeedSilver) toast(tr("SYSTEM.ERROR.Silver.Use.1"));
  const auto go = [position = _ui32Position, map = _i32MapIndex](bool yes) {
    if (yes) request(UILock::CP_CHAT_WARP, CP_CHAT_WARP{._ui32Position = position, ._ui32MapIndex = map});
  };
  UIManager::ConfirmWin_Cost(tr("UI.MonsterBook.Explain.Warp.Fee"), NeedSilver, tr("SYSTEM.CURRENT.Silver"),
                             GameMain::silver, Asker(*GameMain::instance).hears(go),
                             tr("SYSTEM.LOCAL.MOVE", {{"<LOCAL_NAME>", LocalName}}), enum_CostType::Silver,
                             enum_CostType::Silver);
}
bool Chat_Hrf_Data_PCWarp::Send(const std::string& line, int channel) const {
  NetworkMain::SendPacket(
      CP_Chat{.iType = channel, ._ui32Position = _ui32Position, ._ui32MapIndex = _i32MapIndex, .Msg = line});
  return true;
}
