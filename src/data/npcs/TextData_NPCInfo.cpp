#include "data/npcs/TextData_NPCInfo.h"

#include "core/TableHooks.h"
#include "data/TableRegistry.h"

TABLE("Vovadu_NPCInfo", TextData_NPCInfo, GetTextData_NPCInfo)

namespace {
constexpr size_t cellCount = 102;

template <class T, size_t N>
bool isOneOf(T type, const T (&types)[N]) {
  return std::find(types, types + N, type) != types + N;
}

void readQuestTalks(TableRow& r, _TextData_NPCInfo_New& x) {
  for (int i = 0; i < 4; ++i) {
    const std::string_view text = r.take();
    if (text.find('/') == text.npos) continue;
    const std::vector<int> talks = readNumbers(text);
    if (talks[0] == 0) continue;
    auto& list = x.Dic_OnQuest_TalkIndexList[talks[0]];
    list.insert(list.end(), talks.begin() + 1, talks.end());
  }
}

void readRow(TableRow& r, _TextData_NPCInfo_New& x) {
  if (r.size() < cellCount) r.cell(cellCount - 1);
  r >> x.iNPC_Index >> translated(x.strNPC_Name) >> x.strNPC_NPCInfoName >> x.strNPC_NPCModelName >>
      translated(x.strNPC_Role) >> x.strNPC_Icon >> x.strIdle_Image >> x.strNPC_AttSound;
  int percent;
  r >> percent >> x.fNPC_AttackSoundDelay >> x.strNPC_DieSound >> x.strNPC_HitSound;
  x.strNPC_AttSound_Percent = float(percent) / 100;
  if (x.strNPC_HitSound == "0") x.strNPC_HitSound.clear();
  for (std::string* talk :
       {&x.strNPC_IdleTalk1, &x.strNPC_IdleTalk2, &x.strNPC_WalkTalk1, &x.strNPC_WalkTalk2, &x.strNPC_AtkTalk1,
        &x.strNPC_AtkTalk2, &x.strNPC_HitTalk1, &x.strNPC_HitTalk2, &x.strNPC_DyingTalk1, &x.strNPC_DyingTalk2})
    r >> translated(*talk);
  r >> x.iNPC_Type >> x.iNPC_Function >> x.iNPC_FunctionVar >> x.iNPC_TalkIndex >> x.iNPCTalkSelect_NpcIndex;
  readQuestTalks(r, x);
  r >> x.fNPC_Scale >> x.iNPC_TileSize >> x.iNPC_Level;
  r.to(36) >> x.iNPC_AtkType >> x.iNPC_HP;
  r.to(76) >> x.iNPC_MoveSpeed >> x.iNPC_FastMoveSpeed;
  r.to(81) >> x.iNPC_DropIndex;
  r.to(85) >> x.iNPC_BattleIndex;
  r.to(89) >> x.iNPC_AttackIndex;
  r.to(97) >> x.iNPC_Rotate >> x.iNPC_NameView;
  r.to(100) >> x.iNPC_HitSize >> x.iNPC_HP_BossUI;
  // Nothing to buy or do there: no icon above the head.
  if (x.iNPC_Function == int(enum_NpcFuntion::Talk) || x.iNPC_Function == 0) x.strNPC_Icon = "0";
}
}  // namespace

bool TextData_NPCInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRowsNoEnd, [&](TableRow& r) {
    const auto index = readNumber<int>(r.cell(0));
    if (!index)
      return Log::error("TextData_NPCInfo Read textData Error  -  인덱스 문자 형식 오류 {} 번 째 줄{}", r.number(),
                        r.cell(0));
    if (*index < 0) return;
    _TextData_NPCInfo_New x;
    readRow(r, x);
    r.add(m_dicTextData_NPCInfo_New, x.iNPC_Index, std::move(x));
  });
}

bool _TextData_NPCInfo_New::IsBossType() const { return isOneOf(iNPC_Type, {5, 7, 14, 15, 16}); }

bool _TextData_NPCInfo_New::IsFightAbleTarget(bool bCheckMyPartisan) const {
  if (isOneOf(iNPC_Type, {1, 2, 5, 6, 7, 8, 12, 13, 14, 15, 16, 17})) return true;
  if (!bCheckMyPartisan) return false;
  const auto me = field::MyCharacterNow();
  const PCPartisan_4725K camp = me ? me->partisan : PCPartisan_4725K::Neutrality;
  if (iNPC_Type == 10) return camp != PCPartisan_4725K::Sapa;
  if (iNPC_Type == 9) return camp != PCPartisan_4725K::Jeongpa;
  return false;
}

bool isStore(enum_NpcFuntion function) {
  using enum enum_NpcFuntion;
  return isOneOf(function, {Potion, Bujeng, Tool, Equip, Dogam, Merits, BangPaStore, JungbulStore, Event_Store});
}

std::string TextData_NPCInfo::GetNpcTalkFuntionName(enum_NpcFuntion ENpcFuntion) {
  using enum enum_NpcFuntion;
  const auto name = [](const char* key) { return translation(std::string("TextData.NpcInfo.FuntionName.") + key); };
  if (isStore(ENpcFuntion)) return name("Store");
  switch (ENpcFuntion) {
    case Enchant: return name("Enchant");
    case Restore: return name("Restore");
    case EventBuff: return name("EventBuff");
    case Storage: return name("Storage");
    case Talk: return name("Talk");
    case TraningBoard: return name("TraningBoard");
    case TraningManagement: return name("TraningManagement");
    case Select_Partisan: return name("Select_Partisan");
    case Castle: return name("Castle");
    default: return {};
  }
}
