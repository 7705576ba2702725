#pragma once

#include "base/records/Describe.h"
#include "engine/scene/Component.h"
#include "studio/routines/ICoroutineRunner.h"

namespace rooftop {

// The host that all containers of routines share: the scene object "CoroutinesRunner", which survives scene
// loads.
class CoroutineRunnerRoot : public Component, public ICoroutineRunner
{
public:
	// Made on first use, and anew if it was destroyed.
	static CoroutineRunnerRoot& Instance();

	Task<> StartCoroutine(Flow<> routine) override;
	void StopCoroutine(const Task<>& routine) override { routine.Stop(); }
	bool IsExist() const override { return !IsGone(); }

	DESCRIBED(CoroutineRunnerRoot)
};

} // namespace rooftop
