// Every message that the server may send must reach the game, as the struct that it is.
#include "net/Handler.h"
#include "net/MessageTable.h"
#include "net/NetworkMain.h"
#include "net/Packets.h"
#include "support/Client.h"

namespace {
struct Sent {
  uint16_t number, asStruct;
  size_t size;
};
template <class P>
constexpr Sent sentAs(uint16_t number) {
  return {number, P::protocolId, sizeof(P)};
}
#define M(number, Struct) sentAs<Struct>(number)
// clang-format off
constexpr Sent serverSends[] = {
    M(1, SP_Connected), M(22, SP_Die), M(24, SP_Login), M(26, SP_Move), M(28, SP_Attack), M(30, SP_Equip),
    M(32, SP_Dequip), M(34, SP_Skill), M(35, SP_MyCharacterInfo_New), M(36, SP_Appear), M(37, SP_MyAppear),
    M(38, SP_DisAppear), M(39, SP_LoadCharacter), M(40, SP_CharINFO), M(41, SP_CharMadeInfo), M(43, SP_JWT),
    M(44, SP_ZONE), M(46, SP_ChannelInfo), M(50, SP_CharToken), M(51, SP_MapLoad), M(53, SP_Debuging),
    M(54, SP_DebugMapInfo), M(55, SP_NPCAppear), M(56, SP_NPCDisAppear), M(57, SP_NPCMove), M(59, SP_CharCreate),
    M(61, SP_QuickSlot), M(62, SP_myEquip), M(63, SP_myDequip), M(65, SP_Admin), M(67, SP_Equip_Set),
    M(69, SP_Item_Sort), M(71, SP_Item_Del), M(73, SP_Item_Lock), M(75, SP_ShopBuy), M(77, SP_ShopSell),
    M(79, SP_RequestShopAutoList), M(80, SP_Money), M(81, SP_Item), M(82, SP_FieldItem_Appear),
    M(83, SP_FieldItem_DisAppear), M(85, SP_FieldItem_Pickup), M(88, SP_LevelUp), M(90, SP_FieldItem_Create),
    M(91, SP_Exp), M(92, SP_HP), M(93, SP_MP), M(94, SP_CharStat), M(96, SP_CharStatUp), M(97, SP_UpdateHP_MP_NPC),
    M(98, SP_UpdateMyHP_MP_PC), M(100, SP_Chat), M(101, SP_AllEquip), M(103, SP_ItemUse), M(104, SP_ItemUse_Appear),
    M(105, SP_Chat_1), M(109, SP_GM_Msg), M(111, SP_Skill_Learn), M(113, SP_Skill_Upgrade), M(115, SP_Warp),
    M(117, SP_ItemEnchant), M(118, SP_AttackSpeed), M(119, SP_DuplicateKill), M(120, SP_Close), M(121, SP_BUFF_OFF),
    M(122, SP_BUFF_APPEAR), M(124, SP_STORAGE_TRADE_MANY), M(126, SP_Storage_Sort), M(127, SP_Dangun),
    M(128, SP_EightStone), M(130, SP_EightStone_Combine), M(131, CP_EightStone_Regist), M(132, SP_EightStone_Regist),
    M(134, SP_QuickSlot_Auto), M(135, SP_Miss), M(136, SP_ItemEnchant_Succes), M(137, SP_Field_Owner),
    M(139, SP_Setting), M(141, SP_MyRide), M(142, SP_Ride), M(149, SP_Make_Item), M(150, SP_Item_Inven),
    M(152, SP_Party), M(153, SP_Party_Process), M(154, SP_Party_MemberInfo), M(155, SP_Party_Info),
    M(157, SP_Party_Target), M(159, SP_Munpa),
    M(161, SP_Munpa_Make), M(163, SP_Munpa_Set_Str), M(165, SP_Munpa_List), M(167, SP_Munpa_Info),
    M(169, SP_Munpa_Member_List), M(171, SP_Munpa_Log), M(173, SP_Munpa_Request_List), M(175, SP_Munpa_Intro),
    M(177, SP_New_Sync), M(178, SP_MyQuestInfo), M(180, SP_Quest_Process), M(181, SP_Ruby), M(182, SP_PcKill),
    M(183, SP_DeadInfos), M(185, SP_RestoreInfo), M(187, SP_Restore), M(190, SP_BuyCashShop), M(192, SP_CashShopLockerList),
    M(194, SP_CashShopLockerOut), M(195, SP_Chat_Lock), M(197, SP_Trade_Process), M(198, SP_Trade_My_ProductList),
    M(199, SP_Trade_ProductList), M(200, SP_Resurrection), M(201, SP_Quest_Init), M(203, SP_Mail),
    M(205, SP_Mail_List), M(207, SP_Note_List), M(208, SP_Tendency), M(210, SP_CashShopInfo),
    M(212, SP_Increace_Inventory), M(213, SP_SkillPointInit), M(214, SP_Random), M(216, SP_Note_Send),
    M(218, SP_Note_Read), M(221, SP_NoteDel), M(223, SP_UserBlock_List), M(225, SP_UserBlock), M(227, SP_Friend_List),
    M(229, SP_Friend), M(231, SP_Chat_Whisper), M(233, SP_EventList), M(235, SP_Event), M(237, SP_Attend),
    M(238, SP_Event_Process), M(240, SP_BujeogAuto), M(243, SP_Dungeon_Start), M(244, SP_Dungeon_Proc),
    M(246, SP_ChannelSelect), M(248, SP_Dogam_List), M(250, SP_DogamRegist), M(256, SP_KillingBook_List),
    M(258, SP_KillingBook_Msg), M(260, SP_Revenge), M(262, SP_Dungeon_Info), M(264, SP_Chat_Notice),
    M(266, SP_Chat_System), M(268, SP_Munpa_Appear), M(269, SP_Munpa_Buff_Appear), M(271, SP_Munpa_Buff),
    M(273, SP_Munpa_Alliance), M(274, SP_Munpa_AllianceInfo), M(276, SP_Posion_Regist), M(278, SP_CastleInfo),
    M(280, SP_CastleChallengeInfo), M(282, SP_CastleProcess), M(284, SP_CastleUpgradeInfo), M(286, SP_MercenaryList),
    M(288, SP_MercenaryRecruitList), M(290, SP_MercenaryRewardList), M(291, SP_CastleSchedules),
    M(292, SP_Special_Npc_HpBar_UI), M(295, SP_TempBlock), M(297, SP_Coupon), M(298, SP_PartyPos),
    M(301, SP_Schedule), M(302, SP_Server_ErrorNotice), M(304, SP_Cash_Confirm), M(306, SP_Reply_CastleTax), M(307, SP_WorldCastle_Schedule),
    M(308, SP_Timestamp), M(310, SP_WorldTower_Info), M(312, SP_Mercenary_RequestList), M(412, SP_SuJib_List),
    M(414, SP_SuJibRegist), M(415, SP_Bujeog_Buff), M(417, SP_SinSu_Combine), M(418, SP_SinSu_Appear),
    M(420, SP_SinSung_Buyeo), M(422, SP_Apply_SinSung_Buyeo), M(423, SP_SinSu_Collect), M(424, SP_SinSu),
    M(426, SP_SinSu_QuickSlot), M(428, SP_SinSu_Summon), M(429, SP_SinSu_List), M(430, SP_SinSu_DisAppear),
    M(432, SP_Tax), M(434, SP_GYEONGMAEK_LIST), M(435, SP_RELIC_HUNNAP_POINT), M(436, SP_HUNNAP),
    M(438, SP_RELIC_HUNNAP), M(440, SP_GYEONGMAEK), M(442, SP_Npc_Buff), M(443, SP_UPDATE_APPEAR), M(445, SP_RestoreEvent_Process),
    M(446, SP_RestoreEvent_List), M(447, SP_Quiz_State), M(449, SP_Quiz_Move), M(450, SP_Quiz),
    M(451, SP_Quiz_Result), M(452, SP_MILEAGE), M(454, SP_SURYUN_INFO), M(456, SP_SURYUN_TRY), M(458, SP_TIMESTAMP_REQUEST),
    M(459, SP_AUCTION_STATE), M(461, SP_AUCTION), M(463, SP_ITEMMULTIENCHANT), M(465, SP_PARTYDUNGEON),
    M(471, SP_ChangeName), M(472, SP_ChangeUserAppear), M(474, SP_REDRAW), M(476, SP_REDRAWLIST),
    M(478, SP_ServerMoveInfo), M(480, SP_Reply_StoreInfo), M(482, SP_CHAT_ITEM), M(484, SP_TEST),
    M(485, SP_LATENCY_STAT), M(486, SP_ETC_STAT), M(489, SP_SKILL_SET), M(491, SP_SKILL_EXP), M(494, SP_SHOPBUY_ALL),
    M(495, SP_SET_SHOPAUTOLIST), M(497, SP_Storage_Trade), M(499, SP_FIVE_ELEMENT_ENCHANT),
    M(501, SP_ELEMENT_ENCHANT), M(503, SP_RING_ENCHANT), M(504, SP_Trade_Sell_List),
    M(506, SP_FIVE_ELEMENTAL_COMBINE), M(507, SP_MONSTER_COLLECTION), M(509, SP_SET_TRADE_FAVORITE),
    M(510, SP_TRADE_PRICE_INFO), M(512, SP_MAP_HAKSALLIST), M(513, SP_Trade_Index_Log_List),
    M(514, SP_TRADE_PRODUCT_ITEMINDEX), M(519, SP_LIFE_ACTION_PROCESS), M(520, SP_CHARACTER_UPGRADE),
    M(521, SP_MY_PK_LIMIT_APPEAR), M(522, SP_Self_Defence_Appear), M(524, SP_WORLD_HAKSALLIST),
    M(525, SP_MY_PK_GRACE_APPEAR), M(527, SP_MAP_KWANGSAL_WARP), M(531, SP_CHAT_WARP), M(532, SP_Silver),
    M(534, SP_EightStone_Set), M(536, SP_HiddenSetting), M(537, SP_Debuff_UpdateHP), M(538, SP_DEBUFF),
    M(540, SP_CAMP_INFO), M(542, SP_CAMP_LAST_INFO), M(543, SP_CAMP_NOTICE_INFO), M(544, SP_CAMP_INFO_CHANGE),
    M(546, SP_CAMP), M(548, SP_Training), M(550, SP_Training_List), M(552, SP_Training_Detail),
    M(554, SP_Training_Auction), M(556, SP_Training_Setting), M(558, SP_Training_Setting_Intro),
    M(560, SP_Munpa_Storage), M(562, SP_RETURN_CHARSELECT), M(563, SP_TRADE_Recommandation_ItemIndex),
    M(566, SP_Auto_Client), M(567, SP_Auto_Info), M(569, SP_Item_Scrap_Bundle), M(570, SP_NPC_CHANGE),
    M(571, SP_ACHIEVE_REWARD), M(577, SP_StatChange_Result), M(579, SP_StatChange_Choice), M(581, SP_CASH_ITEM_WARP),
    M(582, SP_DISPOSITION_APPEAR), M(584, SP_DISPOSITION_CHANGE), M(585, SP_PK_POINT), M(586, SP_UI_HIDE_FLAG),
    M(588, SP_BANGPA_BUFF), M(590, SP_BANGPA_BUFF_INFO), M(592, SP_SelectItemBoxUse), M(596, SP_Castle_Tax_UI),
    M(598, SP_Request_Process), M(599, SP_Request_List), M(601, SP_DAILY_DUNGEON_INFO),
    M(603, SP_DAILY_DUNGEON_START), M(605, SP_DAILY_NPC_CLICK), M(606, SP_DAILY_CLEAR), M(608, SP_DAILY_DUNGEON_OUT),
    M(610, SP_DAILY_DUNGEON_REWARD), M(612, SP_MUNPACONTRIBUTE), M(614, SP_PARTY_DUNGEON_SETTING),
    M(615, SP_PARTY_DUNGEON_CONFIRM), M(617, SP_PARTY_DUNGEON_CONFIRM_RESULT), M(619, SP_PARTY_DUNGEON_START),
    M(621, SP_PARTY_DUNGEON_CANCLE), M(622, SP_PARTY_DUNGEON_TALK), M(623, SP_PARTY_DUNGEON_TIME_START),
    M(624, SP_PARTY_DUNGEON_TIME_STOP), M(625, SP_PARTY_DUNGEON_CLEAR), M(626, SP_PARTY_DUNGEON_FAIL),
    M(627, SP_PARTY_DUNGEON_TARGET), M(628, SP_PARTY_DUNGEON_BOSS_INFO), M(630, SP_PARTY_DUNGEON_REWARD),
    M(632, SP_PARTY_DUNGEON_OUT), M(634, SP_PARTY_DUNGEON_RESSURCETION), M(637, SP_PKCool_Appear),
    M(641, SP_SINSUSELECT), M(643, SP_SINSUSCRAP), M(645, SP_SINSULIST), M(652, SP_SinSu_Appear_New),
    M(654, SP_ERROR_MSG), M(656, SP_INFINITYTOWER_INFO), M(658, SP_INFINITYTOWER_ENTER),
    M(659, SP_INFINITYTOWER_NPC_COUNT), M(660, SP_INFINITYTOWER_RESULT), M(661, SP_INFINITYTOWER_TIME_START),
    M(663, SP_INFINITYTOWER_SKIP), M(664, SP_INSTANCEMAP_TIME_DEL), M(800, SP_CASTLE_UICON), M(801, SP_CASTLE_LIVE),
    M(802, SP_CASTLE_ALLIANCE_LIST), M(803, SP_CASTLE_DECLARE_INFO), M(806, SP_CASTLE_ALLIANCE_DETAIL),
    M(807, SP_CASTLE_SINMUL_BROADCAST), M(809, SP_CASTLE_WORLDMAPINFO), M(810, SP_CASTLE_WORLDMAP_POS),
    M(812, SP_CASTLE_TIMER), M(813, SP_MoveSpeed), M(815, SP_CASTLE_ENTER), M(817, SP_CASTLE_BOSS_INFO),
    M(819, SP_SYNTHESIS_FULLSTACK_REQUSET), M(821, SP_SYNTHESIS_FULLSTACK_COUNT), M(823, SP_BossArea),
    M(824, SP_BOSSAREA_BOSSDATA), M(825, SP_CASH_ITEM_WARP_LIST), M(827, SP_AVATAR_ENGRAVE),
    M(829, SP_BANGPA_BUFF_BIDLIST), M(831, SP_BANGPA_BUFF_BIDLIST_INFO), M(833, SP_BANGPA_BUFF_BID),
    M(835, SP_MUNPA_MISSION_LIST), M(837, SP_BANGPA_MISSION_REWARD), M(838, SP_BANGPA_AUCTION_BUFF_APPEAR),
    M(840, SP_MUNPA_RAID_INFO), M(842, SP_BANGPA_RAID_PROCESS), M(843, SP_BANGPA_RAID_MESSAGE), M(845, SP_TryAwake),
    M(847, SP_AllAwakeningData), M(849, SP_Awake_Trans), M(850, SP_AwakeTimeUpdate), M(852, SP_USE_CS_COUPON),
    M(854, SP_CONTROL_CS_COUPON_PAGE), M(856, SP_RESTORE_CS_ITEM), M(858, SP_ITEM_REFORGE), M(859, SP_AWAKE_APPEAR),
    M(861, SP_WORLDBANGPA_OPEN), M(863, SP_WORLDBANGPA_RANKING), M(865, SP_WORLDBANGPA_ENTER),
    M(867, SP_WORLDBANGPA_OUT), M(868, SP_WORLDBANGPA_BOSS_INFO), M(869, SP_WORLDBANGPA_KILL_PLAYER),
    M(870, SP_WORLDBANGPA_TIMEPROCESS), M(871, SP_WORLDBANGPA_NOTICE_BOSSKILL), M(872, SP_WORLDBANGPA_RANK_BUFF),
    M(873, SP_WORLDBANGPA_RANK_TITLE), M(911, SP_ITEM_CHECK_PROTECTED), M(912, SP_STIFFNESS),
    M(914, SP_MONSTER_DOGAM_INPUT), M(916, SP_MONSTER_DOGAM_REWARD), M(917, SP_SOULFIRE_INFO),
    M(918, SP_SOULFIRE_COUNT), M(920, SP_SOULFIRE_ENFORCE), M(922, SP_SOULFIRE_ONOFF), M(923, SP_RELICS_LIST),
    M(924, SP_RELICS_STRENGTH), M(926, SP_RELICS_OPEN), M(927, SP_SHEILD_SET), M(928, SP_ZODIACSTONE),
    M(930, SP_ZODIACSTONE_COMBINE), M(932, SP_EQUIP_ZODIACSTONE), M(934, SP_SKILL_EXP_UP),
    M(935, SP_SKILL_PROFICIENCY_EXP), M(937, SP_SKILL_PROFICIENCY_RESET), M(939, SP_ALCHEMY_ITEM),
    M(940, SP_ALCHEMY_ITEM_LIST), M(942, SP_LOGIN_READY_QUEUE), M(943, SP_USER_CHARSELECT_OUT),
    M(945, SP_CLONE_SUMMON_PROCESS), M(947, SP_CLONE_INFO_LIST), M(949, SP_CLONE_INVEN_TRADE_ITEM),
    M(951, SP_UPDATE_CLONE_INVEN), M(952, SP_USER_CONTENTS_POWER), M(954, SP_USER_PRESET), M(956, SP_FORTUNE),
    M(958, SP_FORTUNE_LOCK), M(960, SP_USER_PRESET_OPEN), M(962, SP_MAPAE), M(964, SP_MAPAE_UPGRADE),
    M(966, SP_MAPAE_AUTO), M(967, SP_MAPAE_GET), M(968, SP_MAPAE_LIST), M(969, SP_MAPAE_PIECE),
    M(970, SP_INSERT_CLONE_INVEN), M(971, SP_MAPAE_COLLECTION), M(972, SP_UPDATE_CLONE_EXPCOIN),
    M(974, SP_UPDATE_CLONE_NAME), M(976, SP_UPDATE_CLONE_SETTING_INFO), M(978, SP_UPDATE_CLONE_SETTING),
    M(980, SP_OPEN_CLONE_COUNT), M(982, SP_SKIN_EQUIP), M(984, SP_MUNPA_BUFF_UPGRADE), M(986, SP_MUNPA_QUEST_RESET),
    M(988, SP_MUNPA_QUEST_ACCEPT), M(990, SP_STATION_OBLATION), M(992, SP_STATION_OBLATION_RANK),
    M(994, SP_STATION_LIST), M(996, SP_STATION_INFO), M(998, SP_STATION_DISTRIBUTION), M(1000, SP_MAPAE_EVOLUTION),
    M(1001, SP_SKILL_LEVEL_UPDATE), M(1009, SP_UI_OPEN), M(1010, SP_UI_LOCK), M(1011, SP_LOGIN_UI_LOCK),
    M(1013, SP_SEASONPASS_INFO), M(1015, SP_SEASONPASS_REWARD), M(1017, SP_SEASONPASS_QUEST_INFO),
    M(1018, SP_SEASONPASS_NOTICE), M(1020, SP_SEASONPASS_ALL_REWARD), M(1022, SP_ALL_EQUIP_ZODIACSTONE),
    M(1024, SP_ALL_PROCESS_REWARD), M(1025, SP_UI_TIME_SETTING), M(1027, SP_RANKING), M(1028, SP_DOGAM_REGIST_BULK),
    M(1030, SP_MUNPA_SYMBOL_CHANGE), M(1031, SP_MUNPA_SYMBOL_APPEAR), M(1033, SP_MUNPA_CUSTUM_SYMBOL_CHECK),
    M(1035, SP_TUTORIAL_SKIP), M(1037, SP_REQUEST_ACCOUNT_SMS), M(1039, SP_HORSE_FLAG), M(1040, SP_HORSE_FLAG_APPEAR),
    M(1041, SP_CHECK_REVIEW_REWARD), M(1043, SP_REVIEW_REWARD), M(1044, SP_COOP_DUNGEON_SCORE), M(1045, SP_REGIST_UI),
    M(1046, SP_ANARCHY_SCORE), M(1048, SP_ANARCHY_RANKING), M(1050, SP_VILLAIN_RANK_LIST), M(1051, SP_VILLAIN_APPEAR),
    M(1052, SP_VILLAIN_POINT_CHANGE), M(1053, SP_VILLAIN_DEBUFF_INFO), M(1055, SP_VILLAIN_WARP),
    M(1057, SP_CHARACTER_MAKEABLE), M(1059, SP_SOULFIRE_DETAIL_ONOFF), M(1060, SP_MUNPA_RAID_TIME_INFO),
    M(1062, SP_ENTER_BOSS_RAID), M(1064, SP_EXIT_BOSS_RAID), M(1065, SP_BOSS_RAID_PROCESS),
    M(1067, SP_BOSS_RAID_INFO), M(1069, SP_MUNPA_NAME_CHANGE), M(1071, SP_MUNPA_RAID_DUNGEON_START),
    M(1073, SP_MUNPA_RAID_DUNGEON_ENTER), M(1075, SP_MUNPA_RAID_DUNGEON_INFO), M(1077, SP_MUNPA_RAID_RANK_INFO),
    M(1078, SP_BOSS_RAID_CLEAR), M(1079, SP_PURCHASE_LIST), M(1080, SP_MUNPA_RAID_DUNGEON_TIME),
    M(1081, SP_SEASON_MONSTER_COLLECTION), M(1082, SP_DPS_DUNGEON_PROCESS), M(1083, SP_DPS_DUNGEON_RESULT),
    M(1084, SP_BOSS_RAID_ALERT), M(1086, SP_UPGRADE_ITEM), M(1088, SP_VOVADU_CASTLE_INFO),
    M(1090, SP_VOVADU_CASTLE_DECLARE_LIST), M(1092, SP_VOVADU_CASTLE_DECLARE_UI), M(1094, SP_VOVADU_CASTLE_DECLARE),
    M(1096, SP_VOVADU_CASTLE_BATTLEMAP), M(1097, SP_VOVADU_MESSAGE_BROADCAST), M(1099, SP_MUNPA_CASTLE_INFO),
    M(1101, SP_MUNPA_SETTING_CASTLE_TARIFF), M(1103, SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION),
    M(1104, SP_VOVADU_CASTLE_NPC_HP_BROADCAST), M(1105, SP_VOVADU_CASTLE_BATTLE_END),
    M(1107, SP_MUNPA_CASTLE_RAID_DUNGEON_START), M(1109, SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER),
    M(1111, SP_MUNPA_CASTLE_RAID_DUNGEON_INFO), M(1112, SP_MUNPA_CASTLERAID_DUNGEON_TIME),
    M(1113, SP_VOVADU_MESSAGE_BUFF_NPC_KILL_BROADCAST), M(1115, SP_FORTUNE_PRESET_INFO), M(1117, SP_FORTUNE_PRESET),
    M(1118, SP_VOVADU_MESSAGE_CASTLE_RANK_BROADCAST),
};
// clang-format on
}  // namespace

TEST(Messages, AllThatTheServerSendsAreTaken) {
  size_t taken = 0;
  for (const net::Message& message : net::messages) taken += message.kind > net::Message::Framed;
  EXPECT_EQ(taken, std::size(serverSends));
  for (const Sent& sent : serverSends) {
    const net::Message& message = net::messages[sent.number];
    EXPECT_GT(message.kind, net::Message::Framed) << sent.number;
    EXPECT_EQ(sent.asStruct, sent.number);
    EXPECT_EQ(message.size, sent.size) << sent.number;
  }
}

TEST(Messages, EachHasAFeature) {
  std::string missing;
  const auto ids = net::withoutHandler();
  for (uint16_t id : ids) missing += fmt::format("{} {}, ", id, net::messages[id].name);
  EXPECT_TRUE(ids.empty()) << missing;
}

class MessagesInTheGame : public Client {};

// Empty ones are what a stand-in server answers with, and what a hostile one may send at any time.
TEST_F(MessagesInTheGame, EmptyOnesOfEveryKindHarmNothing) {
  for (const Sent& sent : serverSends) {
    std::vector<uint64_t> bytes(sent.size / 8 + 1);
    auto& packet = *new (bytes.data()) SIOCPPacket;
    packet.m_Header.wID[0] = sent.number;
    NetworkMain::on_recv(packet);
    frame();
  }
  receive(SP_Equip{});
  EXPECT_TRUE(Log::has("SM_EQUIP : "));
}

TEST_F(MessagesInTheGame, AnAnswerEndsTheWaitingWhoeverTakesIt) {
  UIManager::UILock_On(UILock::Station);
  receive(SP_STATION_LIST{});
  EXPECT_FALSE(PlayerControl::IsUILocked());
}

TEST_F(MessagesInTheGame, TheLogFollowsTheFight) {
  receive(SP_Move{.dwFieldUnique = 7, ._poition = 5u << 16 | 3, ._result = 1, ._i32Type = 2});
  EXPECT_TRUE(Log::has("SM_MOVE : 7 (5 , 3) : 1, Type : 2"));
  receive(SP_MyAppear{._mapIndex = 2, ._position = 5u << 16 | 3, ._worldTeam = 1});
  EXPECT_TRUE(Log::has("SM_MYAPPEAR : Server[1](2, 5, 3)"));
  EXPECT_EQ(NetworkMain::currentOrder, ProcessOrder::regen);
}
