#pragma once

#include "base/Context.h"
#include "engine/scene/Component.h"
#include "engine/scene/Scenes.h"

namespace rooftop {

// The base of a component that the loaded scenes hold once:
//
//     class PoolsManager : public Singletone<PoolsManager> { ... };
//     PoolsManager::Instance()->RetrieveElement<Projectile>(id);
template<class T>
class Singletone : public Component
{
public:
	// Not set until an active object has such a component. Once found it stays, until it is destroyed.
	static const Ref<T>& Instance()
	{
		Ref<T>& found = Context::Current().Get<Found>().Instance;
		if (!found)
			found = Scenes::Current().Find<T>();
		return found;
	}

private:
	struct Found
	{
		Ref<T> Instance;
	};
};

} // namespace rooftop
