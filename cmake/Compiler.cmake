find_program(CCACHE ccache)
if(CCACHE)
  set(CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_SOURCE_DIR}/cmake/compile-cached)
endif()

find_program(MOLD mold)
if(MOLD)
  add_link_options(-fuse-ld=mold)
endif()

add_compile_options(-Wall -Wextra -Wno-missing-field-initializers -Wno-unused-parameter -Woverloaded-virtual
                    -fno-strict-aliasing -fpch-preprocess)

if(CHECKED)
  # Optimising more than doubles the compile time under these sanitizers; AddressSanitizer reports null accesses too.
  add_compile_options(-O0 -g1 -fsanitize=address,undefined -fno-sanitize=null,alignment -fno-sanitize-recover=undefined)
  add_link_options(-fsanitize=address,undefined)
elseif(NOT CMAKE_BUILD_TYPE)
  set(CMAKE_BUILD_TYPE Release CACHE STRING "" FORCE)
endif()
set(CMAKE_CXX_FLAGS_RELEASE "-O2 -DNDEBUG")  # more makes all code a quarter larger, and only drawing quicker
if(NOT CHECKED)
  add_compile_options(-g1 -fwrapv)  # numbers from outside may add up to anything
  add_compile_options(-fvisibility-inlines-hidden)  # else nearly twice as many names are to be found at its start
  if(CMAKE_COMPILER_IS_GNUCXX AND CMAKE_CXX_COMPILER_VERSION VERSION_LESS 13)  # mistaken about the library's strings
    add_compile_options(-Wno-array-bounds -Wno-stringop-overflow -Wno-maybe-uninitialized)
  endif()
endif()

# A precompiled header takes some 100 MB: programs share their library's, so they are compiled as it is.
function(share_precompiled_header program library)
  target_compile_options(${program} PRIVATE -fPIC)
  target_precompile_headers(${program} REUSE_FROM ${library})
endfunction()
