#pragma once

#include "engine/flow/Flow.h"
#include "studio/pools/SimplePool.h"

namespace rooftop {

class ProgressivePool;

// An object that goes back to its pool whenever it is switched off. After a while it switches itself off.
class OldPoolObject : public Component
{
public:
	bool AutoHide = true;
	float HideTime = 0.5f; // seconds of the game

	// Called each time before the object is used.
	virtual void Reset() {}

	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(OldPoolObject)

private:
	friend class ProgressivePool;

	Flow<> Hide();

	Ref<ProgressivePool> _pool;
};

class ProgressivePool : public SimplePool<OldPoolObject>
{
public:
	using SimplePool::Spawn;
	OldPoolObject& Spawn() override;

	DESCRIBED(ProgressivePool)

protected:
	OldPoolObject& Instantiate() override;
};

} // namespace rooftop
