#pragma once
#include "core/Guild.h"
#include "data/guild/TextData_MunpaLevelInfo.h"
#include "engine/base/NamedEnum.h"
#include "engine/scene/SceneObject.h"
#include "net/packets/Guild.h"

NAMED_ENUM(MunpaListType, int, Rank = 0, Recommend = 1, Search = 2, Apply = 3)
NAMED_ENUM(MunpaMemberClass, int, Member = 0, Master = 1, ViceMaster = 2, Elder = 3)

struct GuildHistory {
  std::vector<MunpaLog> events;
  std::vector<stMunpaKillList> fights;
  uint32_t until = 0;  // it isn't asked for again before
};

namespace GameMain {
extern State<GuildHistory> MunpaHistory;
// The guilds of each list as the server told them last.
extern State<OrderedMap<uint32_t, MunpaData>> dicRankMunpaData, dicRecommendMunpaData, dicSearchMunpaData,
    dicApplyMunpaData;
}  // namespace GameMain

namespace guild {
// The player's place. Whoever has no guild is a plain member of none.
bool mine();  // does he belong to one?
uint32_t myUnique();
MunpaMemberClass myClass();
bool officer();  // the master or his deputy
inline bool master() { return mine() && myClass() == MunpaMemberClass::Master; }

OrderedMap<uint32_t, MunpaData>& listOf(MunpaListType type);
std::string className(int memberClass);
const _TextData_MunpaLevelInfo& levelRow(int level);  // what a level allows; the first where there is none
void attended();                                      // today, and yesterday's company is rewarded
void aNewDay();                                       // he may attend and give again
// A few words for the others: no more than the server takes.
void askWords(const Component& owner, std::string_view title, std::string_view hint,
              std::function<void(const std::string& words)> entered, int most = 15);
}  // namespace guild

namespace NetworkMain {
void GetMunpaList(MunpaListType iType, int iSetting, const std::string& strSearch);
void GetMunpaMemberList();
void GetMunpaContribute();
void GetMunpaRequestList();
void MunpaIntroView(uint32_t unique);
void MunpaProcess(uint32_t unique, GuildAct type, int var1 = 0, int var2 = 0, const std::string& msg = {});
void MunpaFoundation(const std::string& name, const std::string& intro, const stMunpaSymbolInfo& midx, int setting,
                     uint32_t partisan);
void GetMunpaInfo(int iType);
void MunpaIntroNotice(int type, const std::string& strNotice);  // 1: the introduction, 2: the notice
void GetMunpaHistory();
void SendMunpaNameChange(const std::string& name, int type);  // 0: is it free? 1: take it, 2: leave it
}  // namespace NetworkMain

namespace NetworkProcess {
void ReceiveMunpa(const SP_Munpa& reply);
void MunpaError(int result);
void ReceiveMunpaMake(const SP_Munpa_Make& reply);
void ReceiveMunpaSetStr(const SP_Munpa_Set_Str& reply);
void ReceiveMunpaList(const SP_Munpa_List& reply);
void ReceiveMunpaInfo(const SP_Munpa_Info& reply);
void ReceiveMunpaMemberList(const SP_Munpa_Member_List& reply);
void ReceiveMunpaLog(const SP_Munpa_Log& reply);
void ReceiveMunpaRequestList(const SP_Munpa_Request_List& reply);
void ReceiveMunpaIntro(const SP_Munpa_Intro& reply);
void ReceiveMunpaStorage(const SP_Munpa_Storage& news);
void ReceiveMunpaContribute(const SP_MUNPACONTRIBUTE& news);
void ReceiveMunpaNameChange(const SP_MUNPA_NAME_CHANGE& reply);
}  // namespace NetworkProcess
