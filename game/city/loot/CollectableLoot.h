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
	float CollectFlightDuration = 1;     // of a flight to somebody who stands still, or so
	float SecondsUntilAutoDestroy = 60;
	float IdleRotationDuration = 2;      // of a turn while it lies there

	void Construct(UIHintService& hints) { _hints = &hints; }

	// What is in it, right after it was thrown, and whose it was.
	void Setup(std::shared_ptr<const IContent> reward, const UnitId& droppedUnitId);
	const UnitId& DroppedUnitId() const { return _droppedUnitId; }

	bool IsSetToCollect() const { return _isSetToCollect; } // somebody has touched it

	// Gives the player what is in it, once a throw: whoever was paid may be gone before it reaches him, and then somebody
	// else gets it. Whether it did.
	bool Pay(IContentService& contents);

	// It is his, and flies to him.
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
