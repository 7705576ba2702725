/*
 * Shows a pooled effect that grows, stays and shrinks. OpenArenaPortal starts the flow, and Close
 * returns the effect and clears the flag, at the flow's end or when the component is disabled.
 */
#include "game/missions/places/ArenaPortal.h"

#include "base/container/Container.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "engine/tween/ObjectTweens.h"

namespace rooftop {

DESCRIBE_DERIVED(ArenaPortal, Component, SpawnPosition, PortalEffectTag)

void ArenaPortal::SetDurations(float activePortal, float appear)
{
	_activePortalDuration = activePortal;
	_appearDuration = appear;
}

void ArenaPortal::OpenArenaPortal()
{
	// A portal that is already open is neither restarted nor kept open longer.
	if (!std::exchange(_isPortalActive, true))
		Flows().Start(Open());
}

Flow<> ArenaPortal::Open()
{
	_effect = _effects->RetrieveElement<EffectPoolableElement>(PortalEffectTag);
	if (_effect)
	{
		_effect->Object().SetParent(&Object(), Placing::KeepLocal);
		_effect->Object().SetLocalPosition(SpawnPosition);
		ObjectTweens::ScaleTo(_effect->Object(), Vector3::One, _appearDuration);
	}
	// Growing counts as part of this time: with durations of 3 and 1, the portal is full-grown for
	// 2 seconds and closes after 4.
	co_await Seconds(_activePortalDuration);
	if (_effect)
		ObjectTweens::ScaleTo(_effect->Object(), Vector3::Zero, _appearDuration);
	co_await Seconds(_appearDuration);
	Close();
}

// The effect may have returned by itself and shine elsewhere by now.
void ArenaPortal::Close()
{
	if (_effect && _effect->Object().Parent() == &Object())
		_effect->ReturnElement();
	_effect = {};
	_isPortalActive = false;
}

} // namespace rooftop
