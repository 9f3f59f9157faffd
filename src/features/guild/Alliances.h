#pragma once
#include "features/guild/UICon_Munpa.h"

// What guilds want of each other.
enum class AllianceAct : int {
  Ask = 1,
  Accept = 2,
  Refuse = 3,
  Break = 4,
  DeclareEnemy = 10,
  EndEnmity = 11,
  Withdraw = 12,
  Asked = 13  // unasked: another guild wants an alliance
};

namespace NetworkMain {
void MunpaAlliance(uint32_t unique, AllianceAct type, const std::string& name = {});  // to ask and to declare: by name
}
namespace NetworkProcess {
void ReceiveMunpaAlliance(const SP_Munpa_Alliance& news);
void ReceiveMunpaAllianceInfo(const SP_Munpa_AllianceInfo& all);
}  // namespace NetworkProcess

class ListItem_Munpa_Alliance : public ListItem {
 public:
  WIDGETS(Image_MunpaMark, Image_MunpaMarkBg, Text_MunpaName, Text_MunpaMasterName, Button_Munpa, Button_Munpa_Cancel,
          _obj_Badge_Parent_Alliance_ListItem)
  CLICKS_EACH(2, ClickAlliance)
  void ClickAlliance(int button);  // 0: accepts; 1: refuses, takes back, or ends what there is
};
