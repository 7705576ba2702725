#pragma once

#include "engine/flow/Flow.h"
#include "studio/pools/SimplePool.h"

namespace rooftop {

class ProgressivePool;

// Goes back to its pool whenever its object is switched off, by itself after a while.
class OldPoolObject : public Component
{
public:
	bool AutoHide = true;
	float HideTime = 0.5f; // seconds of the game

	// Each time before it is used.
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
