# A folder is a room: an object library, so that a kind that registers itself by name is always linked.

function(rooftop_room name)
	file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${name}/*.cpp)
	list(FILTER sources EXCLUDE REGEX "/main\\.cpp$")
	if(sources)
		add_library(${name} OBJECT ${sources})
		target_include_directories(${name} PUBLIC ${CMAKE_SOURCE_DIR})
		target_precompile_headers(${name} PRIVATE ${CMAKE_SOURCE_DIR}/base/Precompiled.h)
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

# tests/<name> becomes the program tests_<name> with the room of that name, or with another one that is given.
# tests/project looks at the sources themselves.
function(rooftop_tests name)
	file(GLOB_RECURSE sources CONFIGURE_DEPENDS tests/${name}/*.cpp)
	if(NOT sources)
		return()
	endif()
	set(room ${name} ${ARGN})
	list(GET room -1 room)
	add_executable(tests_${name} ${sources})
	rooftop_link(tests_${name} ${room})
	target_link_libraries(tests_${name} PRIVATE GTest::gmock GTest::gtest_main)
	target_precompile_headers(tests_${name} PRIVATE ${CMAKE_SOURCE_DIR}/tests/Precompiled.h)
	target_compile_definitions(tests_${name} PRIVATE ROOFTOP_ROOT="${CMAKE_SOURCE_DIR}")
	add_test(NAME ${name} COMMAND tests_${name} WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
endfunction()

# bench/ becomes the program bench_all.
function(rooftop_bench)
	file(GLOB_RECURSE sources CONFIGURE_DEPENDS bench/*.cpp)
	file(GLOB game CONFIGURE_DEPENDS tests/metagame/rules/TestMetagame.cpp)
	add_executable(bench_all EXCLUDE_FROM_ALL ${sources} ${game})
	rooftop_link(bench_all app)
	target_link_libraries(bench_all PRIVATE PkgConfig::bullet Recast Detour) # the peers
endfunction()
