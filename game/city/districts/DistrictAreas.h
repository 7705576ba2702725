#pragma once

#include "base/ids/DistrictId.h"
#include "base/maths/Bounds.h"
#include "engine/scene/Component.h"
#include "game/city/IDistrictAreas.h"

namespace rooftop {

class IDistrictIdUpdater;

// A box over a district, with a trigger: it tells when the player comes in. Only districts that are open have theirs switched on.
class DistrictVolume final : public Component, public IDistrictVolume
{
public:
	rooftop::DistrictId District;

	void Construct(IDistrictIdUpdater& player, IDistrictVolumesStorage& volumes);

	const rooftop::DistrictId& DistrictId() const override { return District; }
	bool Contains(const Vector3& point) const override { return _bounds.Contains(point); } // also while it is off
	void Enable() override;
	void Disable() override;

	void WhenTriggerEntered(Collider& other) override;

	DESCRIBED(DistrictVolume)

private:
	IDistrictIdUpdater* _player = nullptr;
	Bounds _bounds;
};

// A sphere around a district that is locked.
class DistrictLocker final : public Component, public IDistrictLocker
{
public:
	rooftop::DistrictId District;

	void Construct(IDistrictLockersStorage& lockers);

	const rooftop::DistrictId& DistrictId() const override { return District; }
	bool Contains(const Vector3& point) const override; // never while it is off
	Vector3 Center() const override;
	void Enable() override;
	void Disable() override;

	DESCRIBED(DistrictLocker)

private:
	Vector3 _middle;
	float _radius = 0;
};

} // namespace rooftop
