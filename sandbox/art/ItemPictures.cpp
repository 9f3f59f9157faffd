#include <map>
#include <unordered_map>

#include "data/items/ItemEnums.h"
#include "sandbox/art/Pictures.h"
#include "sandbox/content/SampleRows.h"

using namespace stuffs;
using enum ItemDetailType;

namespace {
// From plain to precious; worn things show their grade in what they are made of.
constexpr Stuff blades[] = {steel,
                            {{0.97f, 0.83f, 0.58f}, {0.66f, 0.47f, 0.26f}},
                            steel,
                            {{0.80f, 0.93f, 1.0f}, {0.36f, 0.56f, 0.80f}},
                            {{0.90f, 0.82f, 1.0f}, {0.50f, 0.38f, 0.78f}},
                            {{1.0f, 0.86f, 0.80f}, {0.80f, 0.30f, 0.26f}},
                            {{1.0f, 0.95f, 0.74f}, {0.88f, 0.62f, 0.20f}},
                            gold};
constexpr Stuff bows[] = {wood, wood, straw, {{0.45f, 0.45f, 0.55f}, {0.13f, 0.13f, 0.20f}}, steel, red, gold, gold};
constexpr Stuff fans[] = {white, white, {{0.87f, 0.97f, 0.88f}, {0.45f, 0.70f, 0.55f}}, orange, purple, red,
                          gold,  gold};
constexpr Stuff beads[] = {wood, wood, jade, {{0.85f, 0.95f, 1.0f}, {0.36f, 0.60f, 0.85f}}, orange, red, gold, gold};
constexpr Stuff cloths[] = {red, indigo, green, blue, purple, red, gold, gold};
constexpr Stuff jewels[] = {gold, white, green, blue, purple, red, orange, gold};
constexpr Color glows[] = {colors::clear,           colors::clear,           colors::clear,
                           colors::clear,           {0.75f, 0.5f, 1, 0.35f}, {1, 0.45f, 0.35f, 0.55f},
                           {1, 0.75f, 0.3f, 0.65f}, {1, 0.85f, 0.4f, 0.7f}};

const std::unordered_map<ItemDetailType, Drawing>& kinds() {
  static const std::unordered_map<ItemDetailType, Drawing> all{
      {SWORD, {things::sword}},
      {BOW, {things::bow, wood, gold}},
      {FAN, {things::fan, white, red}},
      {MONK, {things::beads, wood, gold}},
      {GUN, {things::rifle, wood, gold}},
      {FIST, {things::gauntlet, leather, gold}},
      {SHIELD, {things::shield, indigo, gold}},
      {Needle, {things::needle, iron}},
      {MISFORTUNE_GUARD, {things::charm, indigo, gold}},
      {AXE, {things::axe}},
      {LEATHER_KNIFE, {things::knife, steel, wood}},
      {PICKAXE, {things::pickaxe}},
      {FISHING_ROD, {things::rod, wood, gold}},
      {SICKLE, {things::sickle}},
      {HOMI, {things::hoe, iron}},
      {BAIT, {things::bait, pink, red}},
      {CAP, {things::hat, {{0.50f, 0.50f, 0.58f}, {0.19f, 0.18f, 0.25f}}, gold}},
      {TOP, {things::robe, indigo, gold}},
      {BOTTOM, {things::trousers, white, indigo}},
      {SHOES, {things::shoes, leather, white}},
      {NECKLACE, {things::necklace, gold, jade}},
      {BRACELET, {things::bracelet, jade, gold}},
      {RING, {things::ring, gold, red}},
      {BELT, {things::belt, leather, gold}},
      {PAULDRONS, {things::pauldron, iron, gold}},
      {GLOVES, {things::glove, leather, gold}},
      {NORIGAE, {things::norigae, red, jade}},
      {TOSHI, {things::armband, leather, gold}},
      {ARMBAND, {things::armband, indigo, gold}},
      {HEALTHPOTION, {things::flask, red, gold}},
      {MANAPOTION, {things::flask, blue, gold}},
      {STATGAINER_PERMANENT, {things::pill, gold, gold}},
      {STATGAINER, {things::bowl, leather, white}},
      {STATGAINER_Make, {things::pill, leather, gold}},
      {SkillUpgrade, {things::stone, indigo, white, things::fist, skin, red}},
      {FiveGem, {things::orb, purple, gold}},
      {Teleport_Charm, {things::talisman, paper, red, things::gate, grey, indigo}},
      {Special_Charm, {things::talisman, paper, red, things::star}},
      {TransForm_Charm, {things::talisman, paper, red, things::mask, orange, red}},
      {Sinsu_Charm, {things::talisman, paper, red, things::paw, leather}},
      {Skill_Book, {things::book, indigo, ink}},
      {Product_Item, {things::ingot, bronze}},
      {Material_Item, {things::ore, grey, gold}},
      {Random_Box, {things::chest, wood, gold, things::question}},
      {SelectBox, {things::chest, indigo, gold}},
      {SummonBox, {things::chest, purple, gold, things::paw, white}},
      {Package_Item, {things::bundle, indigo, red}},
      {EnchantStorn_Whepone, {things::stone, red, white, things::sword}},
      {ReforgeStone, {things::stone, orange, white, things::hammer, iron}},
      {EnchantStorn_Lucky, {things::charm, red, gold}},
      {EnchantStorn_Element, {things::stone, jade, white, things::yinYang, red, blue}},
      {EnchantStorn_Ring, {things::stone, gold, white, things::ring, gold, red}},
      {EquipDegrade, {things::stone, grey, white, things::down, red}},
      {StatChange, {things::gem, purple, gold, things::cycle, green}},
      {Transform_EngraveMaterial, {things::stone, purple, white, things::mask, orange, red}},
      {Sinsu_EngraveMaterial, {things::stone, green, white, things::paw, white}},
      {AlchemyDraw, {things::bottle, jade, gold}},
      {FortuneStone, {things::gem, blue, gold, things::star}},
      {Coin, {things::coin, bronze}},
      {EventItem_Exchange, {things::blossom, pink, gold}},
      {EventItem_Draw, {things::ticket, pink, red}},
      {EventItem_DrawPrize, {things::gift, red, gold}},
      {Food, {things::soup, orange, white}},
      {Food_Make, {things::soup, orange, white}},
      {Recipe, {things::scroll, paper, ink, things::pot, ink, gold}},
      {Coupon_Copper, {things::ticket, bronze, ink, things::coin, bronze}},
      {Coupon_Silver, {things::ticket, white, ink, things::silver}},
      {Coupon_Gold, {things::ticket, gold, red, things::gem, red}},
      {DungeonCharge, {things::ticket, paper, red, things::hourglass, gold, wood}},
      {DungeonCountCharge, {things::ticket, paper, red, things::cave, grey, gold}},
      {Quest_Item, {things::scroll, paper, red, things::exclamation}},
      {CastleItem, {things::banner, red, gold}},
      {Request_Scroll, {things::scroll, paper, ink, things::target, red}},
      {Request_DropItem, {things::pouch, leather, gold, things::target, red}},
      {Event_Buff, {things::pill, pink, gold, things::up, green}},
      {NameChanger, {things::ticket, paper, red, things::person, indigo, gold}},
      {GenderChanger, {things::ticket, paper, red, things::people, blue, red}},
      {StatReset, {things::bottle, white, blue, things::cycle, green}},
      {SkillReset, {things::book, purple, ink, things::cycle, green}},
      {SkillLearnReset, {things::book, white, ink, things::cycle, green}},
      {CharcterSlotAdd, {things::thread, red, wood, things::plus, green}},
      {Eightstone_Confirmation, {things::ticket, white, ink, things::wheel, gold, gold}},
      {CSCoupon_Equipment, {things::ticket, white, ink, things::sword}},
      {CSCoupon_Accessory, {things::ticket, white, ink, things::ring, gold, red}},
      {CSCoupon_Transform, {things::ticket, white, ink, things::mask, orange, red}},
      {CSCoupon_EightStone, {things::ticket, white, ink, things::wheel, gold, gold}},
      {CSCoupon_Suho, {things::ticket, white, ink, things::paw, leather}},
      {CSCoupon_GyeongMaek, {things::ticket, white, ink, things::pulse, indigo, gold}},
      {TendencyReset, {things::scroll, paper, ink, things::yinYang, red, blue}},
      {MonsterBook_Counter, {things::book, red, ink, things::skull, white}},
      {SpecialExchange, {things::ticket, paper, ink, things::scales, gold, bronze}},
      {ItemDetailType::ETC, {things::pouch, leather, gold}}};
  return all;
}

// Things of one kind that their name tells apart.
struct Word {
  ItemDetailType kind;
  const char* word;
  Drawing drawing;
};
const Word words[] = {{SWORD, "참사", {things::sword, {{0.80f, 0.98f, 0.88f}, {0.26f, 0.62f, 0.50f}}, red}},
                      {BOW, "육량", {things::bow, indigo, gold}},
                      {FAN, "칠성", {things::fan, indigo, gold}},
                      {MONK, "사리", {things::beads, white, gold}},
                      {Needle, "용골", {things::needle, {{1.0f, 0.97f, 0.86f}, {0.74f, 0.64f, 0.46f}}, red}},
                      {Needle, "은침", {things::needle}},
                      {Needle, "금침", {things::needle, gold, red}},
                      {FIST, "쇠권갑", {things::gauntlet, iron, gold}},
                      {GUN, "조총", {things::rifle, red, steel}},
                      {GUN, "비격", {things::rifle, ink, gold}},
                      {CAP, "전립", {things::hat, red, gold}},
                      {CAP, "용봉", {things::helmet, gold, red}},
                      {CAP, "첨주", {things::helmet, steel, purple}},
                      {CAP, "투구", {things::helmet, iron, gold}},
                      {TOP, "두석린", {things::robe, gold, red}},
                      {BOTTOM, "두석린", {things::trousers, straw, red}},
                      {BOTTOM, "누비", {things::trousers, indigo, white}},
                      {BOTTOM, "미늘", {things::trousers, iron, leather}},
                      {BOTTOM, "찰갑", {things::trousers, purple, gold}},
                      {SHOES, "목화", {things::shoes, indigo, white}},
                      {SHOES, "수혜자", {things::shoes, red, gold}},
                      {SHOES, "흑피화", {things::shoes, ink, white}},
                      {SHOES, "짚신", {things::shoes, straw, wood}},
                      {ItemDetailType::ETC, "구슬", {things::orb, orange, gold}},
                      {ItemDetailType::ETC, "거울", {things::mirror, steel, gold}},
                      {ItemDetailType::ETC, "북채", {things::drum, red, gold, things::club, wood, gold}},
                      {ItemDetailType::ETC, "흰쌀", {things::bowl, white, wood}},
                      {ItemDetailType::ETC, "대추", {things::pill, red}},
                      {ItemDetailType::ETC, "향 제물", {things::candle, red, bronze}},
                      {ItemDetailType::ETC, "맑은 술", {things::bottle, white, blue}},
                      {ItemDetailType::ETC, "되돌림", {things::talisman, paper, red, things::cycle, green}},
                      {Material_Item, "쇳", {things::ingot, iron}},
                      {Material_Item, "철", {things::ingot, iron}},
                      {Material_Item, "비단", {things::cloth, purple, gold}},
                      {Material_Item, "천", {things::cloth, white, wood}},
                      {Material_Item, "초", {things::herb, green, red}},
                      {Material_Item, "옥", {things::jadePiece, jade}},
                      {Material_Item, "공로패", {things::talisman, wood, gold}},
                      {Material_Item, "멧돼지 가죽", {things::hide, leather, leather}},
                      {Material_Item, "가죽", {things::hide, orange, ink}},
                      {Material_Item, "뿔", {things::horn, white, red}},
                      {Material_Item, "나무", {things::log, wood, straw}},
                      {Material_Item, "물고기", {things::fish, blue}},
                      {Material_Item, "고기", {things::meat, red, white}},
                      {Material_Item, "뼈", {things::bone, white}},
                      {Food, "떡", {things::riceCake, white, wood}},
                      {Food, "인절미", {things::riceCake, straw, white}},
                      {Coin, "확정", {things::orb, ink, gold, things::star, gold}},
                      {Coin, "흑혈", {things::orb, ink, grey}},
                      {Coin, "황혈", {things::orb, gold, white}},
                      {Coin, "각성", {things::gem, purple, white, things::star, gold}},
                      {Coin, "운명", {things::gem, blue, gold, things::star}},
                      {Coin, "은자", {things::silver, steel}},
                      {Coin, "금화", {things::goldCoins, gold}},
                      {Coin, "홍옥", {things::gem, red}},
                      {Coin, "기여도", {things::banner, red, gold, things::star, gold}},
                      {Coin, "문파", {things::coin, gold, gold, things::banner, red, gold}},
                      {Coin, "정벌", {things::medal, steel, blue, things::crossed}},
                      {Coin, "공적", {things::medal, gold, red}},
                      {Coin, "초대장", {things::letter, paper, red}},
                      {Coin, "수련", {things::scroll, paper, ink, things::fist, skin, red}},
                      {Coin, "추첨", {things::ticket, paper, red}},
                      {Coin, "마패", {things::jadePiece, bronze, gold, things::horseTablet, bronze, gold}},
                      {SummonBox, "알", {things::egg, white, jade, things::paw, leather}},
                      {SummonBox, "마패", {things::pouch, leather, gold, things::horseTablet, bronze, gold}},
                      {SummonBox, "둔갑", {things::pouch, indigo, gold, things::mask, orange, red}},
                      {SummonBox, "십이지", {things::pouch, purple, gold, things::moon, white, gold}},
                      {SkillUpgrade, "작은", {things::pill, indigo, white, things::fist, skin, red}},
                      {STATGAINER, "장터", {things::bottle, purple, gold, things::coin, bronze}},
                      {TransForm_Charm, "둔갑술", {things::talisman, white, indigo, things::mask, orange, red}},
                      {Transform_EngraveMaterial, "용린", {things::stone, jade, white, things::mask, orange, red}},
                      {Transform_EngraveMaterial, "옥", {things::jadePiece, purple, gold, things::mask, orange, red}},
                      {DungeonCharge, "향초", {things::candle, white, bronze, things::hourglass, gold, wood}},
                      {Quest_Item, "방울", {things::bell, bronze, gold}},
                      {ItemDetailType{116}, "혼불", {things::flame, blue, white}},
                      {ItemDetailType{116}, "실", {things::thread, gold, wood}},
                      {ItemDetailType{117}, "실", {things::thread, steel, wood}},
                      {EventItem_Exchange, "부채", {things::fan, jade, gold}},
                      {EventItem_Exchange, "단풍", {things::leaf, orange, wood}},
                      {EventItem_Exchange, "동백", {things::camellia, red, gold}}};

bool worn(ItemDetailType kind) { return int(kind) <= int(ARMBAND) && int(kind) >= 0; }

// The number that tells a row of some kinds from the others.
void distinguish(Drawing& drawing, ItemDetailType kind, const ItemLook& item) {
  if (kind == EnchantStorn_Whepone) {  // a level up, or two with luck, one down, for jewels
    constexpr Drawing forms[] = {{things::stone, red, white, things::up, gold},
                                 {things::stone, blue, white, things::star, gold},
                                 {things::stone, grey, white, things::down, red},
                                 {things::stone, purple, white, things::necklace, gold, jade}};
    drawing = forms[std::clamp(item.special, 1, 4) - 1];
  } else if (kind == FiveGem && item.special >= 1 && item.special <= 5) {  // the five elements
    constexpr Drawing forms[] = {{things::orb, green, white, things::herb, green, red},
                                 {things::orb, red, white, things::flame, orange, gold},
                                 {things::orb, bronze, white, things::mountain, straw},
                                 {things::orb, steel, white, things::sword},
                                 {things::orb, blue, white, things::drop, blue}};
    drawing = forms[item.special - 1];
  } else if (kind == STATGAINER && item.special == int(enum_CastleItemBuff::Attack)) {
    drawing = {things::banner, red, gold};
  } else if (kind == STATGAINER && item.special == int(enum_CastleItemBuff::Defense)) {
    drawing = {things::banner, blue, gold};
  } else if (kind == HEALTHPOTION && item.special != 0) {
    drawing.mark = things::gate, drawing.markMain = grey, drawing.markTrim = indigo;
  } else if (kind == STATGAINER && item.grade >= 3) {
    drawing.thing = things::bottle, drawing.main = purple, drawing.trim = gold;
  } else if (kind == StatChange) {  // it changes, or keeps what is to stay
    if (item.special >= 3) drawing.main = red;
    if (item.special % 2 == 0) drawing.mark = things::lock, drawing.markMain = gold, drawing.markTrim = steel;
  }
}

Drawing itemDrawing(const ItemLook& item) {
  const auto kind = ItemDetailType(item.kind);
  const int grade = std::clamp(item.grade, 0, 7);
  const auto known = kinds().find(kind);
  Drawing drawing = known == kinds().end() ? Drawing{things::pouch, leather, gold} : known->second;
  const auto named = std::ranges::find_if(
      words, [&](const Word& word) { return word.kind == kind && item.name.find(word.word) != std::string::npos; });
  if (named != std::end(words)) drawing = named->drawing;
  distinguish(drawing, kind, item);
  if (worn(kind)) drawing.glow = glows[grade];
  if (worn(kind) && named == std::end(words)) {
    if (drawing.thing == things::sword ||
        (grade >= 3 && (drawing.thing == things::needle || drawing.thing == things::gauntlet)))
      drawing.main = blades[grade];
    if (drawing.thing == things::bow) drawing.main = bows[grade];
    if (drawing.thing == things::fan) drawing.main = fans[grade];
    if (drawing.thing == things::beads) drawing.main = beads[grade];
    if (drawing.thing == things::robe || drawing.thing == things::armband) drawing.main = cloths[grade];
    if (drawing.thing == things::ring || drawing.thing == things::necklace) drawing.trim = jewels[grade];
  }
  if (kind == HEALTHPOTION || kind == MANAPOTION)
    drawing.size = std::min(0.70f + 0.10f * float(grade), 0.95f);  // the larger the stronger
  return drawing;
}

// Many books lie in a bag: each bears the sign of what it teaches.
InkSheet skillBook(const SkillLook& skill, int size) {
  InkSheet icon = paint(itemDrawing({int(Skill_Book)}), size), cover(size, size);
  const InkSheet sign = skillIcon(skill, size / 2);
  const int left = size * 27 / 100, top = size * 24 / 100;
  for (int y = 0; y < sign.pixelsHigh(); ++y)
    std::copy_n(&sign.pixels()[size_t(y * size / 2)], size / 2, &cover.pixels()[size_t((top + y) * size + left)]);
  icon.add(cover);
  return icon;
}
}  // namespace

NamedPictures itemPictures() {
  NamedPictures all;
  std::map<int, ItemLook> items;
  std::vector<std::pair<Drawing, size_t>> drawn;
  std::map<int, SkillLook> skills;
  for (const SampleRow& row : sampleRows("Vovadu_SkillInfo")) skills.insert({row.number("index"), skillLook(row)});
  for (const SampleRow& row : sampleRows("Vovadu_ItemInfo")) {
    const ItemLook item{row.number("detailType"), row.number("grade"), row.number("special"),
                        row.number("job"),        row.number("index"), sampleText(row.text("name"))};
    items[item.index] = item;
    if (const auto taught = skills.find(item.special); item.kind == int(Skill_Book) && taught != skills.end()) {
      all.push_back({row.text("sprite"),
                     128,
                     [skill = taught->second](int size) { return skillBook(skill, size); },
                     {fmt::format("ITEM{:05}", item.index)}});
      continue;
    }
    const Drawing drawing = itemDrawing(item);
    const auto same = std::find_if(drawn.begin(), drawn.end(), [&](const auto& one) { return one.first == drawing; });
    std::vector<std::string> names{row.text("sprite"), fmt::format("ITEM{:05}", item.index)};
    if (same != drawn.end()) {  // what looks alike is drawn once
      std::move(names.begin(), names.end(), std::back_inserter(all[same->second].alsoNamed));
      continue;
    }
    drawn.emplace_back(drawing, all.size());
    all.push_back({names[0], 128, [drawing](int size) { return paint(drawing, size); }, {names[1]}});
  }
  std::map<int, bool> passes;  // is it the special one?
  for (const SampleRow& row : sampleRows("Vovadu_PassPeriodInfo"))
    passes.insert({{row.number("shop1"), false}, {row.number("shop2"), true}});
  // An offer of the cash shop shows the first thing in it, money where there is none.
  for (const SampleRow& row : sampleRows("Vovadu_CashStoreInfo")) {
    const auto item = items.find(row.number("item1"));
    constexpr int anotherServer = 5;
    const Drawing money = row.number("goodsType") == anotherServer ? Drawing{things::gate, grey, indigo}
                          : row.number("dia")                      ? Drawing{things::gem, red}
                          : row.number("silver")                   ? Drawing{things::silver, steel}
                                                                   : Drawing{things::goldCoins, gold};
    Drawing drawing = item == items.end() ? money : itemDrawing(item->second);
    drawing.glow = {1, 0.80f, 0.40f, 0.5f};
    const int offer = row.number("index");
    if (passes.count(offer) && passes[offer]) drawing.mark = things::star;
    all.push_back(
        {row.text("sprite"), 128, [drawing](int size) { return paint(drawing, size); },
         passes.count(offer) ? std::vector{fmt::format("SeasonPass_{}", offer)} : std::vector<std::string>{}});
  }
  return all;
}
