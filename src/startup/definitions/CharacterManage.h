#pragma once
#include "data/PlayerEnums.h"
#include "startup/definitions/CharacterInfo.h"
#include "startup/definitions/EffectData.h"
#include "startup/definitions/RecentRecords.h"

// Who holds a definition keeps it, also when its cache has let it go.

// Whose definition is asked for. On a small device others make do with a standard one.
enum class Whose { Others, Mine };

// Bodies of players' characters, by the name of their movements.
class PCManage {
 public:
  std::string strLimit_Man, strLimit_Woman;  // the standard bodies
  std::vector<std::string> pcAnimList;       // those that were held when a new one was asked for

  std::shared_ptr<const PCInfo> GetPcInfo(std::string strControllers, PCSex sex, Whose whose);
  void ClearDic();
  void liveFieldPcCheck() { pcAnimList = pcInforDic.names(); }
  void RemovePcInforDic(const std::string& strController);
  int size() const { return pcInforDic.size(); }

 private:
  void prepare();
  RecentRecords<PCInfo> pcInforDic;
  bool prepared_ = false;
};

class PetManage {
 public:
  const std::string& Limit_Name() const { return strLimit_Name; }
  int i32Limit_Name_Index() const { return _i32Limit_Name_Index; }
  std::vector<std::string> petAnimList;

  std::shared_ptr<const PetInfo> GetPetInfo(int petID, Whose whose);  // by the beast's number
  void ClearDic() { petInforDic.clear(); }
  void liveFieldPetCheck() { petAnimList = petInforDic.names(); }
  void RemovePcInforDic(const std::string& strController);

 private:
  std::string strLimit_Name, strTempName;
  int _i32Limit_Name_Index = 0;
  RecentRecords<PetInfo> petInforDic;
  bool prepared_ = false;
};

class NPCManage {
 public:
  std::shared_ptr<const NPCInfo> GetNpcInfo(int npcID);
  void UnLoadNpcInfo() { npcInforDic.clear(); }

 private:
  RecordCache<int, NPCInfo> npcInforDic;
};

class DataInfoManage {
 public:
  std::shared_ptr<const BuffInfo> GetBuffInfo(const std::string& Name);

 private:
  RecordCache<std::string, BuffInfo> BuffInfoDic;
};

class ItemManage {
 public:
  std::shared_ptr<const PCPart> GetPcPart(const std::string& partName);

 private:
  RecordCache<std::string, PCPart> m_dicPCPart;
};

namespace GameMain {
extern State<PCManage> pcManage;
extern State<PetManage> petManage;
extern State<NPCManage> npcManage;
extern State<DataInfoManage> _DataInfoManage;
extern State<ItemManage> itemManage;
extern State<int> PcInfoManaged_Dic, PetInfoManaged_Dic;  // what the two caches are cut back to
}  // namespace GameMain
