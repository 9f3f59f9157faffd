#include "data/npcs/TextData_NPCSpine.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_NPCShopSpine", TextData_NPCSpine, GetTextData_NPCSpine)

bool TextData_NPCSpine::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    NPC_SpineData x;
    std::vector<int> position;
    r.skip() >> x.iNpc_Index >> x.str_Spine >> position >> x.List_strNpc_EnterVoice >> x.List_strNpc_QuitVoice;
    if (position.size() < 2) r.fail("a position needs x and y");
    x.vecInt_Pos = {position[0], position[1]};
    for (auto* voices : {&x.List_strNpc_EnterVoice, &x.List_strNpc_QuitVoice}) std::erase(*voices, "0");  // silent
    r.add(dic_Spine, x.iNpc_Index, std::move(x));
  });
}
