# A folder is a room: an object library, so that a kind that registers itself by name is always linked.
set(ROOFTOP_ROOMS "")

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
	target_link_libraries(${program} PRIVATE ${room} ${below})
endfunction()

function(rooftop_program name source)
	add_executable(${name} ${source})
	rooftop_link(${name} app)
endfunction()

# tests/<room> becomes the program tests_<room>.
function(rooftop_tests room)
	file(GLOB_RECURSE sources CONFIGURE_DEPENDS tests/${room}/*.cpp)
	if(NOT sources)
		return()
	endif()
	add_executable(tests_${room} ${sources})
	rooftop_link(tests_${room} ${room})
	target_link_libraries(tests_${room} PRIVATE GTest::gtest_main)
	target_precompile_headers(tests_${room} PRIVATE ${CMAKE_SOURCE_DIR}/tests/Precompiled.h)
	target_compile_definitions(tests_${room} PRIVATE ROOFTOP_ROOT="${CMAKE_SOURCE_DIR}")
	add_test(NAME ${room} COMMAND tests_${room} WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
endfunction()

# bench/ becomes the program bench_all.
function(rooftop_bench)
	file(GLOB_RECURSE sources CONFIGURE_DEPENDS bench/*.cpp)
	add_executable(bench_all EXCLUDE_FROM_ALL ${sources})
	rooftop_link(bench_all app)
endfunction()
