#pragma once

#include "base/container/Container.h"
#include "engine/assets/Assets.h"
#include "engine/scene/Scenes.h"

namespace rooftop {

// Binds a component of a template that needs services. Its copy stays for the whole run:
//
//     BindLasting<MusicManager, "MusicManager">(container).As<IMusicManager>().NonLazy();
template<class T, BindingId Original>
auto BindLasting(Container& container)
{
	return container.BindGetter([](Container& services) -> T& {
		T& copy = Scenes::Current().Instantiate(*Assets::Current().Get<T>(Original.Text), {.Services = &services});
		Scenes::Current().KeepAcrossLoads(copy.Object());
		return copy;
	});
}

} // namespace rooftop
