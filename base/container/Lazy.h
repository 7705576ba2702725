#pragma once

#include "base/container/Asker.h"
#include "base/container/Belongings.h"

namespace rooftop {

class AnyLazy
{
protected:
	AnyLazy(void* object) : _object(object) {}
	AnyLazy(const Asker& asker, const Wanted& wanted);

	void* Find(const Wanted& wanted) const;

private:
	mutable void* _object = nullptr;
	Container* _where = nullptr;
	const TypeKey* _asker = nullptr;
	mutable Belongings _fresh;
};

// A service that is asked for on first use. Opens a circle between two services, and spares what is seldom
// needed. When the container ends it may go before whoever holds it.
template<class T>
class Lazy : AnyLazy
{
public:
	explicit Lazy(T& service) : AnyLazy(const_cast<std::remove_const_t<T>*>(&service)) {}
	explicit Lazy(const Asker& asker) : AnyLazy(asker, Wanted::Of<T>()) {}

	T& operator*() const { return *static_cast<T*>(Find(Wanted::Of<T>())); }
	T* operator->() const { return &**this; }
};

} // namespace rooftop
