// What others have achieved, as the server tells everybody.
#include "core/Filming.h"
#include "core/TextColors.h"
#include "core/Texts.h"
#include "core/WordParticles.h"
#include "data/companions/TextData_EightStoneInfo.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "data/companions/TextData_TransformInfo.h"
#include "data/companions/TextData_ZodiacStoneInfo.h"
#include "data/growth/TextData_MapaeInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/TextUnits.h"
#include "features/chat/Lines.h"
#include "net/Handler.h"
#include "net/packets/Social.h"
#include "startup/definitions/MapManage.h"
#include "ui/services/NoticeAlarmManager.h"

NAMED_ENUM(enum_SystemMsgType, int, ItemMake = 1, ItemGacha = 2, ItemEnchant = 3, ItemGet = 4, EightStornGacha = 5,
           EightStornCombine = 6, MonsterAppear = 7, LevelUp = 8, SinsuGacha = 9, SinsuCombine = 10, Reric = 11,
           TransformGacha = 12, TransformCombine = 13, ItemEnchantElement = 14, MapaeGacha = 15, ZodiacGacha = 16,
           ItemTranscendence = 17)

namespace {
using Type = enum_SystemMsgType;

// Its colour follows from its grade. An empty name: no table knows it.
struct Thing {
  std::string name;
  std::optional<int> grade = {};
};

Thing item(int index, bool bound, int reinforcement, bool graded = true) {
  const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
  const _TextData_ItemInfo_New* const row = items.find(index);
  if (!row) return {};
  const std::string name = items.GetItemName(index, bound, reinforcement, true);
  return {name, graded ? std::optional(row->iItem_ItemRank) : std::nullopt};
}
template <class Rows, class Row>
Thing from(const Rows& rows, int index, std::string Row::*name, int Row::*grade) {
  const auto* const row = rows.find(index);
  if constexpr (std::is_pointer_v<std::decay_t<decltype(*row)>>)
    return row ? Thing{(**row).*name, (**row).*grade} : Thing();
  else
    return row ? Thing{(*row).*name, (*row).*grade} : Thing();
}

struct Announcement {
  const char* text;  // a row of the definitions
  Thing thing;
};
std::optional<Announcement> read(const SP_Chat_System& news) {
  using namespace TextDataHolder;
  const bool bound = news.uVar2 != 0;
  const int index = news.uIndex, value = int(news.uVar1);
  const auto owned = [&] { return item(index, bound, value); };
  const auto stone = [&] {
    return from(GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo, index, &_TextData_EightStoneInfo::strES_Name,
                &_TextData_EightStoneInfo::iES_Grade);
  };
  const auto beast = [&] {
    const _TextData_SinSuInfo* const row = GetTextData_SinSuInfo().GetTextdata(index, 0);
    return row ? Thing{row->strSinSu_Name, row->iSinSu_Class} : Thing();
  };
  const auto shape = [&] {
    return from(GetTextData_TransformInfo().m_dicTextData_TransformInfo, index,
                &_TextData_TransformInfo::strTransform_Name, &_TextData_TransformInfo::iTransform_Class);
  };
  switch (Type(news.iSystemType)) {
    case Type::ItemMake: return {{"ChatMsg_MakeItem", owned()}};
    case Type::ItemGacha: return {{"ChatMsg_GachItem", owned()}};
    case Type::ItemEnchant: return {{"ChatMsg_EnchantItem", owned()}};
    case Type::ItemGet: return {{"ChatMsg_GetItem", owned()}};
    case Type::ItemTranscendence: return {{"ChatMsg_Transcendence", owned()}};
    case Type::ItemEnchantElement: return {{"ChatMsg_ElementEnchantItem", item(index, bound, 0, false)}};
    case Type::EightStornGacha: return {{"ChatMsg_GachEightStone", stone()}};
    case Type::EightStornCombine: return {{"ChatMsg_CombineEightStone", stone()}};
    case Type::SinsuGacha: return {{"ChatMsg_GachSuho", beast()}};
    case Type::SinsuCombine: return {{"ChatMsg_CombineSuho", beast()}};
    case Type::TransformGacha: return {{"ChatMsg_GachTransform", shape()}};
    case Type::TransformCombine: return {{"ChatMsg_CombineTransform", shape()}};
    case Type::MapaeGacha:
      return {{"ChatMsg_MapaeGacha", from(GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each, index,
                                          &_TextData_MapaeInfo::strMapae_Name, &_TextData_MapaeInfo::iMapae_Rank)}};
    case Type::ZodiacGacha:
      return {
          {"ChatMsg_ZodiacGacha", from(GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo, index,
                                       &_TextData_ZodiacStoneInfo::strZodiacName, &_TextData_ZodiacStoneInfo::iGrade)}};
    case Type::MonsterAppear:
      return {{"ChatMsg_AppearBoss", from(GetTextData_NPCInfo().m_dicTextData_NPCInfo_New, index,
                                          &_TextData_NPCInfo_New::strNPC_Name, &_TextData_NPCInfo_New::iNPC_Index)}};
    default: return std::nullopt;
  }
}

// The map and its area. These areas are counted along the other side.
std::string placeOf(uint32_t mapIndex, uint32_t tile) {
  constexpr uint32_t side = 128, areas = 16;
  const MapInfo* const map = GameMain::mapManage.GetMapInfo(int(mapIndex));
  if (!map) return {};
  const uint32_t number = (tile >> 16) / side + (tile & 0xFFFF) / side * 4;
  const InnerMapInfo* const area = tile != 0 && number < areas ? map->innerMap(int(number)) : nullptr;
  return map->WorldMapName + (area ? " " + area->MapName : "");
}

const net::Handler onNews(+[](const SP_Chat_System& news) {
  if (GameMain::films(Film::NoWords)) return;
  const std::optional<Announcement> found = read(news);
  std::string text = found ? TextDataHolder::GetTextData_Define().text(found->text) : "";
  if (text.empty() || found->thing.name.empty()) return;

  const bool boss = Type(news.iSystemType) == Type::MonsterAppear, graded = found->thing.grade && !boss;
  const auto put = [&](std::string_view mark, const std::string& words) { text = replaced(text, mark, words); };
  const auto paint = [&](const std::string& mark, enum_TextColor color) {  // alone it stands for the whole tag
    put("<color=" + mark + ">", mark);
    put(mark, graded || boss ? fmt::format("<color={}>", UIManager::Get_enum_TextColor(color)) : "");
  };
  paint("&Color1&", enum_TextColor::White);
  paint("&Color2&", graded ? UIManager::Get_enum_TextColor_Rank(*found->thing.grade) : enum_TextColor::White);
  if (!graded && !boss) put("</color>", "");
  put("$", found->thing.name);
  if (Type(news.iSystemType) == Type::ItemEnchantElement) put("#", std::to_string(news.uVar1));
  if (!boss) {
    const std::string name = news.name;
    put("@", name.empty() ? "익명" : name);
    return UIManager::AddChatData({.iType = enum_ChatType::BroadCast,
                                   .strName = UIManager::GetBaseSystemChatName(enum_SystemChatType::Notice),
                                   .strChat = withParticles(text)});
  }
  const std::string place = placeOf(news.uVar1, news.uVar2);
  put("@", place);
  if (NoticeAlarmManager* const banner = NoticeAlarmManager::get(); banner && !place.empty())
    banner->SetAlarm(withParticles(text), 10, 15, false, "");
});
}  // namespace
