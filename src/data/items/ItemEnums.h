#pragma once
#include "engine/base/NamedEnum.h"

// What an item can be. Tables, packets and the keys of texts share these names and values.
NAMED_ENUM(enum_Item_EquipType, int, Equip = 0, Consumable = 1, ETC = 2)
NAMED_ENUM(enum_ItemRank_Vovadu, int, Cash = 0, Normal = 1, Common = 2, Uncommon = 3, Rare = 4, Hero = 5, Legend = 6,
           Last = 7)
NAMED_ENUM(enum_Item_ETC_Option, int, Multy_Use = 0, Need_Comfirm = 1)
NAMED_ENUM(enum_CastleItemBuff, int, Attack = 1017, Defense = 1018)

NAMED_ENUM(ItemDetailType, int, ALL = -1, CAP = 0, TOP = 1, BOTTOM = 2, SHOES = 3, SWORD = 4, BOW = 5, FAN = 6,
           MONK = 7, GUN = 8, FIST = 9, SHIELD = 10, NECKLACE = 11, BRACELET = 12, RING = 13, BELT = 14, PAULDRONS = 15,
           GLOVES = 16, NORIGAE = 17, TOSHI = 18, Needle = 19, MISFORTUNE_GUARD = 20, AXE = 21, LEATHER_KNIFE = 22,
           PICKAXE = 23, FISHING_ROD = 24, SICKLE = 25, HOMI = 26, ARMBAND = 27, HEALTHPOTION = 31, MANAPOTION = 32,
           STATGAINER_PERMANENT = 33, STATGAINER = 34, SkillUpgrade = 35, FiveGem = 36, Teleport_Charm = 37,
           Special_Charm = 38, TransForm_Charm = 39, Skill_Book = 40, ETC = 41, Product_Item = 42, Material_Item = 43,
           Random_Box = 44, EnchantStorn_Whepone = 45, ReforgeStone = 46, Sinsu_Charm = 47, EnchantStorn_Lucky = 48,
           EnchantStorn_Element = 49, EnchantStorn_Ring = 50, Coin = 51, Food = 52, Recipe = 53, Food_Make = 54,
           STATGAINER_Make = 55, Package_Item = 60, Coupon_Copper = 61, Coupon_Silver = 62, Coupon_Gold = 63,
           DungeonCharge = 64, DungeonCountCharge = 65, Quest_Item = 66, Transform_Confirmation = 67,
           Suho_Confirmation = 68, Eightstone_Confirmation = 69, CastleItem = 70, SummonBox = 71, StatChange = 72,
           SelectBox = 73, Request_DropItem = 74, Request_Scroll = 75, Base_SuhoExpandItem = 76,
           High_SuhoExpandItem = 77, Suho_EXPGetItem = 78, Transform_EngraveMaterial = 79, Event_Buff = 80,
           EventItem_Exchange = 81, EventItem_Draw = 82, EventItem_DrawPrize = 83, AlchemyDraw = 84, FortuneStone = 85,
           Sinsu_EngraveMaterial = 86, MonsterBook_Counter = 92, Suho_Confirmed_Normal = 93,
           Suho_Confirmed_Special = 94, GenderChanger = 95, NameChanger = 96, CSCoupon_Equipment = 101,
           CSCoupon_Accessory = 102, CSCoupon_Transform = 103, CSCoupon_EightStone = 104, CSCoupon_Suho = 105,
           CSCoupon_GyeongMaek = 106, Event_Event = 107, StatReset = 111, SkillReset = 112, SkillLearnReset = 113,
           CharcterSlotAdd = 114, SpecialExchange = 115, EquipDegrade = 118, TendencyReset = 201, Suho_1 = 501,
           Suho_2 = 502, Suho_3 = 503, Suho_4 = 504, Suho_Test_1 = 505, Suho_Test_2 = 506, Null = 507, BAIT = 508)

// The stats and options that items, buffs, skills and collections give.
NAMED_ENUM(Item_Option, int, ITO_None = 0, ITO_MELEE_ATTACK = 1, ITO_MELEE_DEF = 2, ITO_MELEE_DAMAGE = 3,
           ITO_MELEE_SKILL_DAMAGE = 4, ITO_MELEE_ADD_DAMAGE = 5, ITO_CRITICAL_PERSENT = 6, ITO_CRITICAL_DAMAGE = 7,
           ITO_MELEE_DEFENSE_IGNORE = 8, ITO_MELEE_DAMAGE_IGNORE = 9, ITO_MELEE_SKILL_DAMAGE_IGNORE = 10,
           ITO_MELEE_ADD_DAMAGE_IGNORE = 11, ITO_CRITICAL_DAMAGE_IGNORE = 12, ITO_RANGED_ATTACK = 21,
           ITO_RANGED_DEF = 22, ITO_RANGED_DAMAGE = 23, ITO_RANGED_SKILL_DAMAGE = 24, ITO_RANGED_ADD_DAMAGE = 25,
           ITO_RANGED_DEFENSE_IGNORE = 28, ITO_RANGED_DAMAGE_IGNORE = 29, ITO_RANGED_SKILL_DAMAGE_IGNORE = 30,
           ITO_RANGED_ADD_DAMAGE_IGNORE = 31, ITO_SORCERY_ATTACK = 41, ITO_SORCERY_DEF = 42, ITO_SORCERY_DAMAGE = 43,
           ITO_SORCERY_SKILL_DAMAGE = 44, ITO_SORCERY_ADD_DAMAGE = 45, ITO_SORCERY_DEFENSE_IGNORE = 48,
           ITO_SORCERY_DAMAGE_IGNORE = 49, ITO_SORCERY_SKILL_DAMAGE_IGNORE = 50, ITO_SORCERY_ADD_DAMAGE_IGNORE = 51,
           ITO_ADD_HP = 61, ITO_ADD_MP = 62, ITO_ADD_HP_NATURAL_RECOVERY = 63, ITO_ADD_MP_NATURAL_RECOVERY = 64,
           ITO_ADD_HP_RECOVERY = 65, ITO_ADD_MP_RECOVERY = 66, ITO_ADD_ATTACK_SPEED = 67, ITO_ADD_MASS = 68,
           ITO_MP_CONSUMPTION_REDUCTION = 69, ITO_ADD_PVP_ATTACK = 71, ITO_ADD_PVE_ATTACK = 72, ITO_ADD_PVP_DEF = 73,
           ITO_ADD_PVE_DEF = 74, ITO_HP_RECOVERY = 81, ITO_MP_RECOVERY = 82, ITO_EXP_UP = 83, ITO_DEBUFF_REGIST = 84,
           ITO_HP_RECOVERY_PERSENT = 85, ITO_MP_RECOVERY_PERSENT = 86, ITO_HIT = 91, ITO_MISS = 92,
           ITO_STIFFNSS_HIT = 93, ITO_STIFFNSS_MISS = 94, ITO_FALLDOWN_MISS = 95, ITO_FALLDOWN_HIT = 96,
           ITO_Tendency = 101, ITO_COIN_UP = 102, ITO_WARP_DISCOUNT = 103, ITO_INDEX_SKILL_UP = 104,
           ITO_ACTIVE_SKILL_UP = 105, ITO_PASSIVE_SKILL_UP = 106, ITO_RELIC_POINT_UP = 201, ITO_SOULFIRE_UP = 202,
           ITO_StatReset_Him = 211, ITO_StatReset_Con = 212, ITO_StatReset_Min = 213, ITO_StatReset_Mastery = 214,
           ITO_Poison = 251, ITO_Bleed = 252, ITO_Ignite = 253, ITO_Curse = 254, ITO_Blind = 255, ITO_OptionTrade = 301,
           ITO_Freeze = 302, ITO_Stun = 303, ITO_Sleep = 304, ITO_SomeBuff = 351, ITO_CounterAttack = 352,
           ITO_WalkSpeed = 353, ITO_Suho_EXPGetItem = 400, ITO_SubSuhoSlot1 = 501, ITO_MainSuhoSlot1 = 502,
           ITO_SubSuhoSlot2 = 503, ITO_MainSuhoSlot2 = 504, ITO_SubSuhoSlot3 = 505, ITO_SubSuhoSlot4 = 506,
           ITO_Element_Damage = 10088, ITO_SkillDamage = 10000, ITO_HitRate = 10001, ITO_Avoid = 10002)
