#pragma once

#include "base/ids/UnitId.h"
#include "engine/flow/Flow.h"
#include "engine/tween/Tween.h"
#include "game/city/Throwable.h"

namespace rooftop {

class IContentService;
class UIHintService;
struct IContent;

// Loot that was thrown out and waits for somebody to touch it: he is paid at once, and a little later it flies to him.
class CollectableLoot : public Throwable, public ITweenable
{
public:
	int ParticlesCount = 5;              // that burst out when it arrives
	float DelayBeforeCollect = 2;        // seconds until it flies
	float CollectFlightDuration = 1;     // roughly the seconds of a flight to somebody who stands still
	float SecondsUntilAutoDestroy = 60;
	float IdleRotationDuration = 2;      // seconds for a turn while it lies there

	void Construct(UIHintService& hints) { _hints = &hints; }

	// What is in it, right after it was thrown, and whose it was.
	void Setup(std::shared_ptr<const IContent> reward, const UnitId& droppedUnitId);
	const UnitId& DroppedUnitId() const { return _droppedUnitId; }

	bool IsSetToCollect() const { return _isSetToCollect; } // somebody has touched it

	// Pays the player, and only once for each throw: if he is gone before the loot reaches him, it flies to somebody else, who
	// isn't paid again. Returns whether it has paid.
	bool Pay(IContentService& contents);

	// Lets the loot fly to this object.
	void Collect(SceneObject& target);

	void OnThrow(const Vector3& position) override;
	void OnReturned() override { _turn.Complete(); }

	SceneObject& Root() override { return Object(); }
	std::function<void()> GetCallback() override;

	DESCRIBED(CollectableLoot)

private:
	Flow<> ReleaseLater();
	Flow<> FlyTo(Ref<SceneObject> target);
	void Burst();

	UIHintService* _hints = nullptr;
	std::shared_ptr<const IContent> _reward;
	UnitId _droppedUnitId;
	bool _isPaid = false;
	bool _isSetToCollect = false;
	Tween _turn;
};

} // namespace rooftop
