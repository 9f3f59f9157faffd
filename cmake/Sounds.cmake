# The sample content's sounds and music are played once for each build, always by optimised code: it is a lot to reckon.
file(GLOB sound_sources CONFIGURE_DEPENDS sandbox/art/sound/*.cpp)
add_executable(play_content ${sound_sources})
target_include_directories(play_content PRIVATE .)
target_compile_options(play_content PRIVATE -O3 -ffast-math -fno-sanitize=all)
target_link_options(play_content PRIVATE -fno-sanitize=all)
target_link_libraries(play_content PRIVATE PkgConfig::OPUS Threads::Threads)

set(sounds ${CMAKE_BINARY_DIR}/content/sounds)
add_custom_command(OUTPUT ${sounds}.done
                   COMMAND ${CMAKE_COMMAND} -E rm -rf ${sounds}
                   COMMAND play_content ${sounds}
                   COMMAND ${CMAKE_COMMAND} -E touch ${sounds}.done
                   DEPENDS play_content)
add_custom_target(played_content DEPENDS ${sounds}.done)
add_dependencies(sandbox_operator played_content)
set_source_files_properties(sandbox/web/SampleSounds.cpp PROPERTIES COMPILE_DEFINITIONS PLAYED_SOUNDS="${sounds}")
