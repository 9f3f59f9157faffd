#include "features/guild/older/UICon_Guild.h"

#include "net/Handler.h"

SCREEN(UICon_Guild, UICon_Guild, Full, UIMiddle, 0)

namespace {
const net::After onList(+[](const SP_Munpa_List&) {
  if (auto* const screen = shown<UICon_Guild>()) screen->refresh();
});
}  // namespace

void ListItem_Munpa_Munpa::show(const MunpaData& guild, int rank) {
  setGuild(guild, rank, MunpaListType::Rank);
  Button_Type1_Munpa.hide();
}

void UICon_Guild::onBuilt() {
  List_Guild.fill(
      [this](ListItem_Munpa_Munpa& row, int i) { row.show(GameMain::dicRankMunpaData.at(listed_[size_t(i)]), i + 1); });
}
void UICon_Guild::fill() {
  refresh();
  Obj_NoneList.hide();  // only the server knows
  NetworkMain::GetMunpaList(MunpaListType::Rank, 0, "");
}
void UICon_Guild::refresh() {
  listed_ = GameMain::dicRankMunpaData.keys();
  List_Guild.keep(listed_.size());
  Obj_NoneList.shown(listed_.empty());
}
