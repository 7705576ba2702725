#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class PoolContainer;

// A component whose object is used again and again: its pool hands it out and takes it back.
class PoolableElement : public Component
{
public:
	PoolableElement() = default;
	~PoolableElement() override;

	// Goes back to its pool. An element without a pool only has its object switched off.
	void ReturnElement();

	// Called when the pool hands the element out, after its object became active.
	virtual void Subscribe() {}
	virtual void OnRetrieved() {}

	// Called when the element goes back to its pool, while its object is still active.
	virtual void Unsubscribe() {}
	virtual void OnReturned() {}

	DESCRIBED(PoolableElement)

private:
	friend class PoolContainer;

	PoolContainer* _pool = nullptr;
	const SceneObject* _template = nullptr;
	bool _isHandedOut = false;
	PoolableElement* _previous = nullptr; // the element's neighbours in the list of those in use
	PoolableElement* _next = nullptr;
};

// An element that does nothing by itself: its user returns it.
class SimplePoolableElement : public PoolableElement
{
public:
	void ReturnToPool() { ReturnElement(); }

	DESCRIBED(SimplePoolableElement)
};

} // namespace rooftop
