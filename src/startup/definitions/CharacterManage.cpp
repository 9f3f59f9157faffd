#include "startup/definitions/CharacterManage.h"

#include "core/AppHooks.h"
#include "core/FieldHooks.h"
#include "core/Switches.h"
#include "data/characters/TextData_PCInfo.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "startup/DataHolder.h"
#include "startup/FlowHooks.h"
#include "startup/definitions/Packages.h"

namespace GameMain {
State<PCManage> pcManage = freshPerRun;
State<PetManage> petManage = freshPerRun;
State<NPCManage> npcManage = freshPerRun;
State<DataInfoManage> _DataInfoManage = freshPerRun;
State<ItemManage> itemManage = freshPerRun;
State<int> PcInfoManaged_Dic = freshPerRun, PetInfoManaged_Dic = freshPerRun;
}  // namespace GameMain

namespace {
constexpr int spare = 5;  // kept free below the limit

Package held(const Package& package) { return withoutPackages() ? nullptr : package; }

std::string bodyOfRow(int row) {
  const _TextData_PCInfo* character = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.find(row);
  return character ? character->strPC_InfoFile : "";
}
}  // namespace

// --- players' characters

void PCManage::prepare() {
  if (strLimit_Man.empty() && strLimit_Woman.empty()) {
    strLimit_Man = bodyOfRow(1);
    strLimit_Woman = bodyOfRow(2);
  }
  if (std::exchange(prepared_, true)) return;
  GameMain::DeviceMemoryCheck();
  GameMain::PcInfoManaged_Dic = GameMain::PcInfoLimitedCnt_Total - spare;
}

std::shared_ptr<const PCInfo> PCManage::GetPcInfo(std::string strControllers, PCSex sex, Whose whose) {
  prepare();
  if (!pcInforDic.use(strControllers)) {
    liveFieldPcCheck();
    if (whose == Whose::Others && GameMain::PcInfoLimitedCnt_Total < int(pcAnimList.size()))
      strControllers = sex == PCSex::Man ? strLimit_Man : strLimit_Woman;
    if (!pcInforDic.use(strControllers) &&
        !pcInforDic.load(strControllers, held(DataHolder::Instance().AssetBundle_PCParts))) {
      Log::error("{} 파일이 없습니다.", strControllers);
      return nullptr;
    }
  }
  RemovePcInforDic(strControllers);
  return pcInforDic.use(strControllers);
}
void PCManage::RemovePcInforDic(const std::string& strController) {
  pcInforDic.cut(GameMain::PcInfoManaged_Dic, strController);
}
void PCManage::ClearDic() {
  pcInforDic.clear();
  pcAnimList.clear();
}

// --- guardian beasts

std::shared_ptr<const PetInfo> PetManage::GetPetInfo(int petID, Whose whose) {
  if (!std::exchange(prepared_, true)) {
    GameMain::DeviceMemoryCheck();
    GameMain::PetInfoManaged_Dic = GameMain::PetInfoLimitedCnt_Total - spare;
  }
  const auto& beasts = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo;
  const _TextData_SinSuInfo* beast = beasts.find(petID);
  if (!beast) return nullptr;
  strTempName = beast->strSinSu_FileName;
  if (!petInforDic.use(strTempName)) {
    liveFieldPetCheck();
    if (whose == Whose::Others && GameMain::PetInfoLimitedCnt_Total < int(petAnimList.size())) {
      if (strLimit_Name.empty()) {
        const auto& first = *beasts.begin();
        strLimit_Name = first.second.strSinSu_FileName;
        _i32Limit_Name_Index = first.second.iSinSu_Index;
      }
      strTempName = strLimit_Name;
    }
    const Package& package = DataHolder::Instance().AssetBundle_PetInfo;
    if (!petInforDic.use(strTempName) && !petInforDic.load(strTempName, package)) {
      if (!package || !package->find(strTempName, "record"))
        Log::error("PetManager AssetBundle_PetInfo.LoadAsset Error _ Tryed Name : {} / petID : {}", strTempName, petID);
      Log::log("{} 파일이 없습니다.", strTempName);
      return nullptr;
    }
  }
  RemovePcInforDic(strTempName);
  return petInforDic.use(strTempName);
}
// What the player's own beasts look like is still needed while they are being exchanged.
void PetManage::RemovePcInforDic(const std::string& strController) {
  if (flow::myBeastsOnField() > 0) petInforDic.cut(GameMain::PetInfoManaged_Dic, strController);
}

// --- everything that is few enough to be kept

std::shared_ptr<const NPCInfo> NPCManage::GetNpcInfo(int npcID) {
  const auto* row = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(npcID);
  if (!row) return nullptr;
  const std::string& name = row->strNPC_NPCInfoName;
  const auto info = npcInforDic.load(npcID, held(DataHolder::Instance().AssetBundle_NPCInfo), name);
  if (!info) Log::error("{} 파일이 없습니다.", name);
  return info;
}

std::shared_ptr<const BuffInfo> DataInfoManage::GetBuffInfo(const std::string& Name) {
  const auto info = BuffInfoDic.load(Name, DataHolder::Instance().AssetBundle_BuffInfo, Name);
  if (!info) app::SetLog(Name + "파일이 없습니다.");
  return info;
}

std::shared_ptr<const PCPart> ItemManage::GetPcPart(const std::string& partName) {
  const auto part = m_dicPCPart.load(partName, DataHolder::Instance().AssetBundle_PCParts, partName);
  if (!part) Log::error("{} : PCPart 파일이 없습니다.", partName);
  return part;
}

void field::forgetDefinitions() {
  GameMain::pcManage.ClearDic();
  GameMain::npcManage.UnLoadNpcInfo();
  GameMain::petManage.ClearDic();
}
