#pragma once

#include "engine/assets/Assets.h"
#include "engine/scene/Scenes.h"

namespace rooftop {

// A copy of a template that needs services and stays for the whole run, as one of its components.
template<class T>
T& MakeLasting(std::string_view original, Container& services)
{
	T& copy = Scenes::Current().Instantiate(*Assets::Current().Get<T>(original), {.Services = &services});
	Scenes::Current().KeepAcrossLoads(copy.Object());
	return copy;
}

} // namespace rooftop
