#pragma once
#include <string>

// Where the program keeps its files: settings, which tests point to folders of their own.
namespace Folders {
extern std::string data;     // what must last
extern std::string cache;    // what can be fetched again
extern std::string content;  // packages that came with the program

// The places that the system gives a program of this name; content lies beside the program itself.
void useSystems(const std::string& program);
// The checkout that this program was built from: layouts and sample content are read there.
std::string project();
}  // namespace Folders
