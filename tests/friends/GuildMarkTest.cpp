#include "core/Guild.h"
#include "net/packets/Guild.h"
#include "support/Field.h"
#include "ui/widgets/GuildMark.h"
#include "world/characters/PC.h"

namespace {
struct GuildRow : View {
  WIDGETS(Mark, Border)
};
struct GuildMarks : Field {
  static stMunpaSymbolInfo mark(const char* own, int figure) {
    return {._wMunpaCustum = own, ._i32SymbolIndex = figure, ._i32borderIndex = 12, ._i32Color = 3};
  }
};

TEST_F(GuildMarks, ALatePictureGoesOnlyToWhoStillShowsThatGuild) {
  SceneObject& place = SceneObject::create("rows");
  auto &stays = SceneObject::create("1", &place).add<GuildRow>(),
       &changes = SceneObject::create("2", &place).add<GuildRow>();
  int told = 0;
  for (GuildRow* row : {&stays, &changes}) {
    row->Mark.show();
    GameMain::SetMunpaIcon(mark("tigers", 7), row->Mark, row->Border, [&] { ++told; });
    EXPECT_EQ(row->Mark.spriteName(), "MunpaMark_In_007");
    EXPECT_EQ(row->Border.spriteName(), "MunpaMark_Out_012");
  }
  GameMain::SetMunpaIcon(mark("  ", 1000), changes.Mark, changes.Border);
  GameMain::dic_CustomMark["tigers"] = {.name = "GuildMark_tigers"};
  frames(2);
  EXPECT_EQ(stays.Mark.spriteName(), "GuildMark_tigers");
  EXPECT_EQ(stays.Mark.color(), colors::white);
  EXPECT_EQ(changes.Mark.spriteName(), "MunpaMark_In_1000");
  EXPECT_EQ(told, 1);
  GameMain::SetMunpaIcon(mark("tigers", 7), changes.Mark, changes.Border);
  EXPECT_EQ(changes.Mark.spriteName(), "GuildMark_tigers");
}

TEST_F(GuildMarks, OnTheFieldTheyFollowTheirGuild) {
  receive(SP_MUNPA_SYMBOL_APPEAR{._dwFieldUnique = 99});  // nobody
  PC& alone = player(60, "갑순이", {12, 10});
  info._PC_Info._Munpa_Info.munpaUnique = 3;
  PC& member = player(61, "돌쇠", {13, 10});
  for (const FieldId who : {FieldId(60), FieldId(61)})
    receive(SP_MUNPA_SYMBOL_APPEAR{._dwFieldUnique = who, ._stSymbolInfo = mark("", 8)});
  EXPECT_FALSE(alone.plate->MunpaMark.shown());
  EXPECT_EQ(member.plate->MunpaMark.spriteName(), "MunpaMark_In_008");
}
}  // namespace
