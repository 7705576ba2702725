#pragma once

#include "base/maths/Vector3.h"
#include "engine/flow/Flow.h"
#include "engine/scene/Component.h"
#include "studio/effects/EffectsPoolsManger.h"

namespace rooftop {

// A hole in the air, out of which the enemies of an arena step. It grows, stays for a while and shrinks again.
class ArenaPortal : public Component
{
public:
	Vector3 SpawnPosition{0, 2.65f, 0}; // of what is seen of it, above the ground where they step out
	EffectSelector PortalEffectTag{"FX_Portal"};

	void Construct(EffectsPoolsManger& effects) { _effects = &effects; }

	void SetDurations(float activePortal, float appear); // seconds: how long it stays, and how long it grows and shrinks

	void OpenArenaPortal();
	bool IsPortalActive() const { return _isPortalActive; } // until it has shrunk

	void WhenDisabled() override { Close(); }

	DESCRIBED(ArenaPortal)

private:
	Flow<> Open();
	void Close();

	EffectsPoolsManger* _effects = nullptr;
	Ref<EffectPoolableElement> _effect;
	float _activePortalDuration = 1;
	float _appearDuration = 1;
	bool _isPortalActive = false;
};

} // namespace rooftop
