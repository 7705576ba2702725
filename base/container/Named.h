#pragma once

#include "base/container/Asker.h"

namespace rooftop {

// The service that is bound under an id, such as a scene object: `Named<SceneObject, "Screens_parent"> parent`.
template<class T, BindingId Id>
class Named
{
public:
	Named(T& object) : _object(&object) {}
	explicit Named(const Asker& asker) : _object(static_cast<T*>(asker.Find(Wanted::Of<T>(Id)))) {}

	operator T&() const { return *_object; }
	T& operator*() const { return *_object; }
	T* operator->() const { return _object; }

private:
	T* _object;
};

} // namespace rooftop
