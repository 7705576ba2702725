#pragma once

#include <algorithm>
#include <cstddef>

namespace rooftop {

// A name that a window's mediator reports. Since it is known from the start, content that names a window which doesn't
// exist is told:
//
//     WindowMediator("SkillsScreenViewMediator"_window, windows, tracking)
struct WindowName
{
	explicit WindowName(const char* name);
	WindowName(const WindowName&) = delete;

	const char* Name;
	const WindowName* Next;
};

template<std::size_t Size>
struct WindowLetters
{
	constexpr WindowLetters(const char (&text)[Size]) { std::copy_n(text, Size, Text); }
	char Text[Size];
};

template<WindowLetters Letters>
inline const WindowName KnownWindowName{Letters.Text};

template<WindowLetters Letters>
const char* operator""_window()
{
	static_cast<void>(&KnownWindowName<Letters>); // or it wouldn't exist
	return Letters.Text;
}

} // namespace rooftop
