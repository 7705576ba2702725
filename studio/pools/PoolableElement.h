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

	// Back to its pool. Without one, its object is switched off at least.
	void ReturnElement();

	// When it was handed out, after its object became active.
	virtual void Subscribe() {}
	virtual void OnRetrieved() {}

	// When it goes back, while its object is still active.
	virtual void Unsubscribe() {}
	virtual void OnReturned() {}

	DESCRIBED(PoolableElement)

private:
	friend class PoolContainer;

	PoolContainer* _pool = nullptr;
	const SceneObject* _template = nullptr;
	bool _isHandedOut = false;
	PoolableElement* _previous = nullptr; // of those that are handed out
	PoolableElement* _next = nullptr;
};

// One that only its user knows how to use.
class SimplePoolableElement : public PoolableElement
{
public:
	void ReturnToPool() { ReturnElement(); }

	DESCRIBED(SimplePoolableElement)
};

} // namespace rooftop
