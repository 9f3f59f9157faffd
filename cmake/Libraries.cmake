find_package(PkgConfig REQUIRED)
find_package(Threads REQUIRED)
find_package(fmt REQUIRED)
find_package(date REQUIRED)
find_package(nlohmann_json REQUIRED)
pkg_check_modules(SDL REQUIRED IMPORTED_TARGET sdl2 SDL2_ttf SDL2_image SDL2_mixer)
pkg_check_modules(SERVICES REQUIRED IMPORTED_TARGET libcurl libcrypto libzip zlib fontconfig)
pkg_check_modules(OPUS REQUIRED IMPORTED_TARGET opus ogg)

add_library(libraries INTERFACE)
target_link_libraries(libraries INTERFACE
  fmt::fmt date::date-tz nlohmann_json::nlohmann_json PkgConfig::SDL PkgConfig::SERVICES Threads::Threads backtrace ${CMAKE_DL_LIBS})
target_compile_definitions(libraries INTERFACE ASIO_STANDALONE ASIO_NO_DEPRECATED)
