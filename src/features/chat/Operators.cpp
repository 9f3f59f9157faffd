// Operators: what they tell everybody, how the server answers their orders, and who may not talk for a while.
#include "core/Beasts.h"
#include "core/Buffs.h"
#include "core/Growth.h"
#include "core/PlayerState.h"
#include "core/Texts.h"
#include "data/growth/TextData_GyeongMaekInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_SetItemInfo_New.h"
#include "features/chat/Lines.h"
#include "features/eightstones/EightStones.h"
#include "features/meridians/Meridians.h"
#include "login/TimeStamps.h"
#include "net/Handler.h"
#include "net/packets/Social.h"
#include "ui/Toasts.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/UIManager.h"
#include "ui/services/SimpleAlarmManager.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

namespace {
void write(enum_ChatType channel, enum_SystemChatType from, const std::string& text) {
  if (!text.empty())
    NetworkProcess::OnChat({.iType = channel, .strName = UIManager::GetBaseSystemChatName(from), .strChat = text});
}

// Every page of the meridians has so many open nodes now, and no attempt behind it.
void setMeridians(int nodes) {
  using namespace GameMain;
  for (const enum_UICon screen : {enum_UICon::UICon_GyeongMaek, enum_UICon::UICon_Buff}) UIManager::UIClose(screen);
  for (auto& [position, page] : dic_GyeongMaek) page = {.iGyeongMaek_OpenCount = nodes};
  listGyeongMaekAttain.clear();
  for (const auto& [index, node] : TextDataHolder::GetTextData_GyeongMaekInfo().m_dicTextData_GyeongMaekInfo)
    if (node.GyMk_Step <= nodes) listGyeongMaekAttain.push_back(index);
  PlayData::buffsChanged.tell();
}

// The server has taken back all that made the character grow.
void forgetGrowth() {
  using namespace GameMain;
  for (const enum_UICon screen : {enum_UICon::UICon_EightStone, enum_UICon::UICon_Suho}) UIManager::UIClose(screen);
  dicEightStone_HoldData.clear();
  eightstones::forget();
  dicSinSu_HoldData.clear();
  dicTransform_HoldData.clear();
  setMeridians(0);
  PC* const me = FieldObjectManage::myPC.get();
  if (!me) return;
  me->PetRemove();
  me->RevertCharTransform(me->unique, me->pcOriginIndex);
}

std::string setName(int index) {
  const auto* set = TextDataHolder::GetTextData_SetItemInfo_New().m_dicTextData_SetItemInfo_New_New.find(index);
  return set ? set->strSetItem_Name : std::to_string(index);
}

// What an order has done; empty: nothing to say.
std::string done(int order, int value) {
  static const std::map<int, const char*> changed = {
      {30, "몬스터 분포수정 : "},  {31, "테스터_드랍율 수정 : "},   {32, "테스터_경험치획득량 수정 : "},
      {33, "테스터_강화 수정 : "}, {34, "테스터_속성강화 수정 : "}, {36, "테스터_스킬레벨 수정 : "}};
  if (const auto row = changed.find(order); row != changed.end()) return row->second + std::to_string(value);
  switch (order) {
    case 1: {
      const auto* const item = TextDataHolder::GetTextData_ItemInfo().find(value);
      return item ? "아이템 : " + item->GetName(false) + " 지급." : "";
    }
    case 24: {
      const std::string time = dateText("yyyy-MM-dd HH:mm:ss", GameMain::GetDateTime_ByLocal(uint32_t(value)));
      toast(time);
      return time;
    }
    case 27:
      if (UIManager::CheckUIActive(enum_UICon::UICon_GyeongMaek)) NetworkMain::SendGyeongMaekList();
      forgetGrowth();
      return {};
    case 28: return "퀘스트 모드 켜짐";
    case 29: return "퀘스트 모드 꺼짐";
    case 37: setMeridians(value); return "테스터_경맥단계 수정 : " + std::to_string(value);
    case 35: return "세트아이템 획득 : " + setName(value);
    case 59: GameMain::bInvisibleMode = !GameMain::bInvisibleMode; return {};
    default: return {};
  }
}
std::string failure(int type) {
  return fmt::format("GM 메세지 실패.  - Fail Type : {}{}", type,
                     type == 2   ? " -개수초과"
                     : type == 3 ? " -무게초과"
                                 : "");
}

const net::Handler onReply(+[](const SP_GM_Msg& reply) {
  if (reply.iFailType == 0) GameMain::bOperator[0] = true;  // the server has obeyed
  write(enum_ChatType::BroadCast, enum_SystemChatType::Notice,
        reply.iFailType != 0 ? failure(reply.iFailType) : done(reply.iType, reply.iData));
});
const net::Handler onNotice(+[](const SP_Chat_Notice& notice) {
  write(enum_ChatType::Notice_ManageMent, enum_SystemChatType::Notice_ManageMent, notice.Msg);
  if (auto* place = SimpleAlarmManager_Notice_Management::get())
    place->SetAlarm(std::string(notice.Msg), true, 6, true, false);
});

const net::Handler onLock(+[](const SP_Chat_Lock& ban) {
  constexpr int forATime = 1;
  const std::string comment = ban._strChatLockComment;
  bool known = false;
  std::string heading = GameMain::GetTranslationFile(fmt::format("SYSTEM.BAN.CHAT_{}", ban.iChatLockType), known);
  if (!known) heading = tr("SYSTEM.BAN.CHAT");
  tell({.text = heading,
        .more = fmt::format(
            "<color=#FF0000>{}{}\n {} : {} </color>", tr("SYSTEM.BAN.REASON"),
            comment.empty() ? tr("Data.Item.DetailType.ETC") : comment, tr("SYSTEM.BAN_RELESE_TIME"),
            ban.iChatLockType == forATime ? dayAndMinute(ban.u32ChatReleaseTime) : tr("SYSTEM.BAN_ETERNAL"))});
});
}  // namespace
