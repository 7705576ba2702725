# A folder is a room: an object library, so that a kind that registers itself by name is always linked.

option(JOINED "Compile the sources of a folder together: a third of the work" ON)

# Sources are compiled together, small neighbouring folders of a room too, since headers cost most. Who stands beside whom
# follows from names alone, so a new source wakes only its own unit, which is cut in two when it has grown too large.
function(rooftop_join target)
	foreach(source ${ARGN})
		file(RELATIVE_PATH name ${CMAKE_SOURCE_DIR} ${source})
		get_filename_component(folder ${name} DIRECTORY)
		string(REGEX MATCH "^(tests/)?[^/]+(/[^/]+)?" group ${folder})
		string(MAKE_C_IDENTIFIER ${group} group)
		list(APPEND groups ${group})
		list(APPEND sources_${group} ${source})
	endforeach()
	list(REMOVE_DUPLICATES groups)
	foreach(group ${groups})
		rooftop_join_unit(${group}_ 0 ${sources_${group}})
	endforeach()
	set_target_properties(${target} PROPERTIES UNITY_BUILD ${JOINED} UNITY_BUILD_MODE GROUP)
endfunction()

function(rooftop_join_unit unit bit)
	if(ARGC LESS_EQUAL 22) # 20 sources
		set_source_files_properties(${ARGN} PROPERTIES UNITY_GROUP ${unit})
		return()
	endif()
	set(half_0 "")
	set(half_1 "")
	foreach(source ${ARGN})
		file(RELATIVE_PATH name ${CMAKE_SOURCE_DIR} ${source})
		string(MD5 hash ${name})
		string(SUBSTRING ${hash} 0 8 hash)
		math(EXPR half "0x${hash} >> ${bit} & 1")
		list(APPEND half_${half} ${source})
	endforeach()
	math(EXPR bit "${bit} + 1")
	rooftop_join_unit(${unit}0 ${bit} ${half_0})
	rooftop_join_unit(${unit}1 ${bit} ${half_1})
endfunction()

function(rooftop_room name)
	file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${name}/*.cpp)
	list(FILTER sources EXCLUDE REGEX "/main\\.cpp$")
	if(sources)
		add_library(${name} OBJECT ${sources})
		target_include_directories(${name} PUBLIC ${CMAKE_SOURCE_DIR})
		rooftop_join(${name} ${sources})
		target_link_libraries(${name} PUBLIC ${ARGN})
	else()
		add_library(${name} INTERFACE)
	endif()
	set_property(GLOBAL PROPERTY ROOFTOP_BELOW_${name} ${ARGN})
endfunction()

# Links a program with a room and all rooms that it may use.
function(rooftop_link program room)
	get_property(below GLOBAL PROPERTY ROOFTOP_BELOW_${room})
	target_include_directories(${program} PRIVATE ${CMAKE_SOURCE_DIR})
	if(TARGET ${room})
		target_link_libraries(${program} PRIVATE ${room} ${below})
	endif()
endfunction()

function(rooftop_program name source)
	add_executable(${name} ${source})
	rooftop_link(${name} app)
endfunction()

# What all test programs begin with, and the headers that they share.
function(rooftop_tests_begin)
	add_library(tests_main OBJECT tests/Main.cpp)
	target_include_directories(tests_main PUBLIC ${CMAKE_SOURCE_DIR})
	target_link_libraries(tests_main PUBLIC fmt::fmt GTest::gmock)
	# What is tested is optimised and checked, the tests themselves only compile quickly.
	target_compile_options(tests_main PUBLIC $<$<CONFIG:Test>:-O0 -fno-sanitize=undefined>
		-Wno-nonnull-compare) # checks of arguments that can't be null, seen only without optimising
	# In brackets, or each checkout would compile its own.
	target_precompile_headers(tests_main PRIVATE <tests/Precompiled.h>)
	# By this sum ccache knows them: their bytes differ from checkout to checkout.
	file(SHA256 ${CMAKE_SOURCE_DIR}/tests/Precompiled.h tests)
	file(SHA256 ${CMAKE_SOURCE_DIR}/base/Precompiled.h base)
	file(WRITE ${CMAKE_BINARY_DIR}/CMakeFiles/tests_main.dir/cmake_pch.hxx.gch.sum
		"${tests} ${base} ${CMAKE_CXX_COMPILER_VERSION} ${GTest_VERSION} ${CMAKE_BUILD_TYPE}")
	set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS tests/Precompiled.h base/Precompiled.h)
endfunction()

# tests/<name> becomes the program tests_<name> with the room of that name, or with another one that is given.
# tests/project looks at the sources themselves.
function(rooftop_tests name)
	file(GLOB_RECURSE sources CONFIGURE_DEPENDS tests/${name}/*.cpp)
	if(NOT sources)
		message(FATAL_ERROR "tests/${name} has no tests.")
	endif()
	set(room ${name} ${ARGN})
	list(GET room -1 room)
	add_executable(tests_${name} ${sources})
	rooftop_join(tests_${name} ${sources})
	rooftop_link(tests_${name} ${room})
	target_link_libraries(tests_${name} PRIVATE tests_main)
	target_precompile_headers(tests_${name} REUSE_FROM tests_main)
	add_test(NAME ${name} COMMAND tests_${name})
endfunction()

# Tests that take long run in several processes, each with its share of them.
function(rooftop_share_tests name count)
	math(EXPR last "${count} - 1")
	set_tests_properties(${name} PROPERTIES ENVIRONMENT "GTEST_TOTAL_SHARDS=${count};GTEST_SHARD_INDEX=0")
	foreach(share RANGE 1 ${last})
		add_test(NAME ${name}_${share} COMMAND tests_${name})
		set_tests_properties(${name}_${share} PROPERTIES
			ENVIRONMENT "GTEST_TOTAL_SHARDS=${count};GTEST_SHARD_INDEX=${share}")
	endforeach()
endfunction()

# bench/ becomes the program bench_all.
function(rooftop_bench)
	file(GLOB_RECURSE sources CONFIGURE_DEPENDS bench/*.cpp)
	file(GLOB game CONFIGURE_DEPENDS tests/metagame/rules/TestMetagame.cpp tests/game/skills/SkillWorld.cpp
		tests/game/city/TownWalk.cpp)
	add_executable(bench_all EXCLUDE_FROM_ALL ${sources} ${game})
	rooftop_link(bench_all app)
	target_link_libraries(bench_all PRIVATE PkgConfig::bullet Recast Detour) # the peers
endfunction()
