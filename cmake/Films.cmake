# The sample content's films are painted once for each build, by optimised code too. So what of the game paints them is
# compiled for this program alone.
file(GLOB film_sources CONFIGURE_DEPENDS sandbox/art/film/*.cpp src/world/look/*Drawing.cpp)
list(FILTER film_sources EXCLUDE REGEX "/look/(Ground|Scenery|Stroke)Drawing")
list(APPEND film_sources src/world/look/Clothes.cpp src/world/look/Pose.cpp src/world/look/Puppet.cpp
     src/login/art/SceneryDrawing.cpp src/engine/draw/Fonts.cpp src/engine/draw/InkSheet.cpp
     src/engine/draw/Picture.cpp src/engine/services/Background.cpp src/engine/base/Failure.cpp
     src/engine/base/Log.cpp src/engine/base/MainThread.cpp src/engine/base/Math.cpp src/engine/base/Packing.cpp
     sandbox/art/sound/Instruments.cpp sandbox/art/sound/Noises.cpp sandbox/art/sound/Piece.cpp
     sandbox/art/sound/Wave.cpp)
add_executable(film_content ${film_sources})
target_include_directories(film_content PRIVATE . src)
target_compile_options(film_content PRIVATE -O3 -ffast-math -fno-sanitize=all -include engine/Precompiled.h)
target_link_options(film_content PRIVATE -fno-sanitize=all)
target_link_libraries(film_content PRIVATE libraries PkgConfig::FILM_MAKING)

set(films ${CMAKE_BINARY_DIR}/content/films)
add_custom_command(OUTPUT ${films}/Opening.ogv ${films}/Download.ogv COMMAND film_content ${films} DEPENDS film_content)
add_custom_command(OUTPUT ${films}/BGM_Update.ogg  # it is heard while the content comes
                   COMMAND ${CMAKE_COMMAND} -E copy ${sounds}/BundleDown_BGM.ogg ${films}/BGM_Update.ogg
                   DEPENDS ${sounds}.done ${films}/Opening.ogv)
add_custom_target(painted_films DEPENDS ${films}/Opening.ogv ${films}/BGM_Update.ogg)
add_dependencies(sandbox_operator painted_films)
set_source_files_properties(sandbox/web/SampleFilms.cpp PROPERTIES COMPILE_DEFINITIONS PAINTED_FILMS="${films}")
