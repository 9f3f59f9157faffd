#pragma once
#include <chrono>

#include "engine/Precompiled.h"

// The server stamps its times as seconds since 1970 in UTC, 32 bits wide. What a player reads on a clock is Korean
// time, or the device's own where the tables say so.
namespace GameMain {
// A time that already is what its clock shows: format it, never convert it again.
using DateTime = std::chrono::system_clock::time_point;

// How far the server's clock is ahead of the device's local clock count; measured whenever the server tells its time.
extern State<int> differTimeStamp;
extern State<uint32_t> realTimeSinceGameStart;  // the server's time when the program started; 0 until it is known
extern State<uint32_t> uServerTime;             // the server's time when the character came
extern State<float> realtimeSinceStartup_when_connected;

// The server told its time, `age` seconds ago.
void SetServerTime(uint32_t server, int age = 0);

uint32_t GetTimestamp(DateTime time);
uint32_t GetTimestampNow();           // the device's local clock, read as if it were UTC
uint32_t GetTimestampNow_ByServer();  // the server's now; jumps when the player turns the device's clock
uint32_t GetTImestampNowRealTime();   // the server's now, whatever the player does to the clock
double GetTimestampM(DateTime time);  // milliseconds
double GetTimestampNowM();

DateTime GetDateTime(uint32_t stamp);  // UTC
DateTime GetDateTime_ByKor();          // the server's now in Korea
DateTime GetDateTime_ByKor(uint32_t stamp);
DateTime GetDateTime_ByLocal(uint32_t stamp);  // as players read it
DateTime GetDateTime_ByTimeZone(uint32_t stamp, const std::string& zone);
uint32_t GetTime_ByLocal(uint32_t stamp);
// A stamp that was written as Korean wall time, moved to the clock that players read.
uint32_t GetTime_BaseByKorToLocal(uint32_t stamp);
bool GetTime_BaseByKorToLocal_YesterDay(uint32_t stamp);

std::string GetTime();                // the server's time of day, "HH:mm", as players read it
std::string GetTime(uint32_t stamp);  // the same of a stamp, in UTC
}  // namespace GameMain
