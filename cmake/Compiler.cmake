# The same input gives the same bits at every optimisation: no fast-math, no -march=native, no contraction.
set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)
set(CMAKE_EXPORT_COMPILE_COMMANDS ON)

set(CMAKE_CXX_FLAGS_PLAY "-O2 -ffunction-sections -fdata-sections")
set(CMAKE_EXE_LINKER_FLAGS_PLAY "-Wl,--gc-sections") # a phone needn't carry what nobody calls
set(CMAKE_CXX_FLAGS_TEST "-O1 -g1 -fsanitize=address,undefined -fno-sanitize-recover=undefined -fno-omit-frame-pointer \
-Wno-maybe-uninitialized") # false alarms in the standard library's headers under these checks

add_compile_options(-ffp-contract=off -Wall -Wextra -Werror -Wno-invalid-offsetof -Wno-missing-field-initializers
	-Wno-subobject-linkage # takes sources that are compiled together for headers
	$<$<CONFIG:Play>:-Wno-maybe-uninitialized>) # false alarms in the standard library's headers

set(PRECOMPILED_FOR_CCACHE -fpch-preprocess)
if(CMAKE_CXX_COMPILER_ID MATCHES Clang) # 16 or newer
	set(PRECOMPILED_FOR_CCACHE -Xclang -fno-pch-timestamp)
	set(JOINED OFF) # it takes no description that stands behind its first use
	add_compile_options(-Wno-unknown-warning-option -Wno-undefined-var-template -Wno-deprecated-declarations
		-Wno-error) # whoever builds with the other one doesn't see its warnings
endif()

find_program(CCACHE ccache)
if(CCACHE)
	# Worktrees share the cache: paths are hashed relative to the checkout, precompiled headers by their sum.
	set(CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_COMMAND} -E env
		CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_PCH_EXTSUM=1
		CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
	add_compile_options(${PRECOMPILED_FOR_CCACHE})
endif()

find_program(MOLD mold)
if(MOLD)
	add_link_options(-fuse-ld=mold -Wl,-z,separate-loadable-segments) # or one program in a thousand doesn't start
endif()

find_package(fmt REQUIRED)
find_package(SQLite3 REQUIRED)
find_package(PkgConfig REQUIRED)
pkg_check_modules(sodium REQUIRED IMPORTED_TARGET libsodium)
pkg_check_modules(bullet REQUIRED IMPORTED_TARGET bullet)
find_package(GTest REQUIRED)
