#include "core/Friends.h"

State<OrderedMap<uint32_t, FriendData_New>> GameMain::Dic_Friend_New = fresh, GameMain::dic_Friend_New = Dic_Friend_New;
State<OrderedMap<uint32_t, FriendData_New>> GameMain::Dic_FriendRequest_New = fresh,
                                            GameMain::dic_FriendRequest_New = Dic_FriendRequest_New;
State<OrderedMap<uint32_t, FriendData_New>> GameMain::Dic_FriendAccept_New = fresh,
                                            GameMain::dic_FriendAccept_New = Dic_FriendAccept_New;
State<OrderedMap<uint32_t, FriendData_New>> GameMain::Dic_Alert_New = fresh, GameMain::dic_Alert_New = Dic_Alert_New;
State<OrderedMap<std::string, BlockData_New>> GameMain::Dic_BlockUser_New = fresh,
                                              GameMain::dic_BlockUser_New = Dic_BlockUser_New;
State<OrderedMap<uint32_t, FriendData_New>> GameMain::Dic_BlockUser_Friend = fresh,
                                            GameMain::dic_BlockUser_Friend = Dic_BlockUser_Friend;
State<OrderedMap<uint32_t, FriendData>> GameMain::Dic_Friend = fresh, GameMain::dic_Friend = Dic_Friend,
                                        GameMain::Dic_FriendRequest = fresh,
                                        GameMain::dic_FriendRequest = Dic_FriendRequest;
State<OrderedMap<uint32_t, FriendData>> GameMain::Dic_FriendAccept = fresh,
                                        GameMain::dic_FriendAccept = Dic_FriendAccept, GameMain::Dic_Alert = fresh,
                                        GameMain::dic_Alert = Dic_Alert;
State<OrderedMap<std::string, BlockData>> GameMain::Dic_BlockUser = fresh, GameMain::dic_BlockUser = Dic_BlockUser;
