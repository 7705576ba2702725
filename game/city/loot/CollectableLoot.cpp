/*
 * Takes loot from its throw to its release. A throw starts a countdown that releases the loot if
 * nobody claims it; a claim pays through Pay, and Collect starts the flight, which ends in a burst
 * and the release. Countdown and flight are separate flows that share _isSetToCollect, by which
 * the countdown knows to keep its hands off.
 */
#include "game/city/loot/CollectableLoot.h"

#include "base/container/Container.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "engine/tween/ObjectTweens.h"
#include "game/city/SpawnLootManager.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/rewards/IContentService.h"
#include "ui/hints/UIHintService.h"

namespace rooftop {

DESCRIBE_DERIVED(CollectableLoot, Throwable, ParticlesCount, DelayBeforeCollect, CollectFlightDuration,
	SecondsUntilAutoDestroy, IdleRotationDuration)

void CollectableLoot::Setup(std::shared_ptr<const IContent> reward, const UnitId& droppedUnitId)
{
	_reward = std::move(reward);
	_droppedUnitId = droppedUnitId;
}

void CollectableLoot::OnThrow(const Vector3&)
{
	_isPaid = _isSetToCollect = false;
	// Ends flows left over from an earlier throw, whose countdown could otherwise release the loot
	// too early.
	Flows().Stop();
	Flows().Start(ReleaseLater());
}

Flow<> CollectableLoot::ReleaseLater()
{
	co_await Seconds(SecondsUntilAutoDestroy);
	if (!_isSetToCollect)
		Release();
}

std::function<void()> CollectableLoot::GetCallback()
{
	return [this] {
		_turn = ObjectTweens::TurnBy(Root(), Vector3::Up, 360, IdleRotationDuration);
		_turn.SetEase(Ease::Linear).SetLoops(-1);
	};
}

bool CollectableLoot::Pay(IContentService& contents)
{
	if (_isPaid)
		return false;
	contents.TryApplyContent(_reward);
	return _isPaid = true;
}

void CollectableLoot::Collect(SceneObject& target)
{
	_isSetToCollect = true;
	Flows().Start(FlyTo(target));
}

// In each frame the loot moves towards where its target is by then, so it follows somebody who runs.
Flow<> CollectableLoot::FlyTo(Ref<SceneObject> target)
{
	// The root is about 0.32 metres.
	constexpr float Reached = 0.1f; // metres, squared
	const Clock& clock = FrameLoop::Current().Time();
	co_await Seconds(DelayBeforeCollect);
	StopFlight();
	while (target && (target->Position() - Object().Position()).SquaredLength() > Reached)
	{
		// With a duration of 1 and a frame of 0.02 seconds, part is 0.02, and the ease turns it
		// into the share of the remaining way. The cap keeps a frame longer than the flight at 1.
		const float part = std::min(clock.DeltaTime() / CollectFlightDuration, 1.0f);
		Object().SetPosition(Lerp(Object().Position(), target->Position(), Evaluate(Ease::Default, part)));
		co_await NextFrame();
	}
	// If the target has vanished, the loot can be claimed again, while _isPaid stays set until the
	// next throw.
	_isSetToCollect = static_cast<bool>(target);
	if (target)
		Burst();
}

void CollectableLoot::Burst()
{
	if (const auto* content = dynamic_cast<const ResourceContent*>(_reward.get()))
	{
		const IResource& resource = *content->Resource;
		SpawnLootManager::Instance()->SpawnResource(resource, ParticlesCount, Object().Position());
		if (dynamic_cast<const Cash*>(&resource))
			_hints->ShowCash(resource.Amount.Value());
	}
	Release();
}

} // namespace rooftop
