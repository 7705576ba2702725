#pragma once

#include "engine/assets/Assets.h"
#include "engine/scene/Scenes.h"

namespace rooftop {

// A copy of a template that needs services and stays for the whole run, as one of its components.
template<class T>
T& MakeLasting(std::string_view original, Container& services)
{
	const auto object = Assets::Current().Get<SceneObject>(original);
	SceneObject& copy = Scenes::Current().Instantiate(*object, {.Services = &services});
	Scenes::Current().KeepAcrossLoads(copy);
	return *copy.Find<T>();
}

} // namespace rooftop
