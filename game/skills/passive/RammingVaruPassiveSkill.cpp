#include "game/skills/passive/RammingVaruPassiveSkill.h"

#include "base/maths/Saturate.h"
#include "engine/scene/SceneObject.h"
#include "game/city/ICar.h"
#include "game/city/IMissionCarsRepository.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/passive/AbstractPassiveSkill.h"
#include "game/units/IUnit.h"
#include "studio/DevLogs.h"

namespace rooftop {

namespace {

class RammingVaruPassiveSkill final : public AbstractPassiveSkill
{
public:
	RammingVaruPassiveSkill(
		IUnit& unit, const RammingVaruPassiveSkillModel& model, const IMissionCarsRepository& missionCarsRepository)
		: AbstractPassiveSkill(unit, model), _model(model), _missionCarsRepository(missionCarsRepository) {}

private:
	static constexpr double ContactBreak = 0.3; // seconds

	void EnableOnUnit() override
	{
		Hear(Unit().Body().CollisionEnterInvoked().Subscribe([this](SceneObject& other) {
			if (!IsFast() && !_rammed)
				return; // the hero touches the ground in every step
			if (ICar* car = other.FindInParents<ICar>())
				Touch(*car);
		}));
	}

	// On the ground the hero is always pressed down, so only his horizontal speed counts.
	bool IsFast() const { return Unit().Body().HorizontalVelocity().Length() > _model.MinimalUnitVelocityToHit; }

	// Each physics step tells of a touched car, but one ramming is one hit: it ends when the hero was off the car for a moment.
	void Touch(ICar& car)
	{
		const double now = GameTime();
		const bool isSameContact = _rammed.Get() == &car && now - _lastTouch < ContactBreak;
		if (isSameContact || TryHit(car))
		{
			_rammed = car;
			_lastTouch = now;
		}
	}

	bool TryHit(ICar& car) const
	{
		if (!IsFast() || car.Status().IsCrashed() || !IsPrey(car))
			return false;
		const Vector3 velocity = Unit().Body().HorizontalVelocity();
		const Vector3 carVelocity = car.Body().Forward() * car.Velocity();
		const float speed = Distance(carVelocity, velocity);
		DevLogs::Log(Format("Res:{0} {1} {2}", speed, TextOf(carVelocity), TextOf(velocity)));
		if (speed < _model.MinimalVelocityToHit)
			return false;
		Property<int>& health = car.Status().Health;
		health = SaturatedSubtract(health.Value(), _model.DamageToCar);
		return true;
	}

	bool IsPrey(const ICar& car) const
	{
		return _model.CanHitAllCars
			|| (car.Type() == CarType::Mission && _missionCarsRepository.HidingFromChaseCar().Get() == &car);
	}

	static std::string TextOf(const Vector3& vector) { return Format("({0}, {1}, {2})", vector.x, vector.y, vector.z); }

	const RammingVaruPassiveSkillModel& _model;
	const IMissionCarsRepository& _missionCarsRepository;
	Ref<ICar> _rammed;
	double _lastTouch = 0;
};

} // namespace

DESCRIBE_DERIVED(RammingVaruPassiveSkillModel, PassiveSkillModel, CanHitAllCars, DamageToCar, MinimalUnitVelocityToHit,
	MinimalVelocityToHit)
MAKES(RammingVaruPassiveSkillModel, RammingVaruPassiveSkill)

} // namespace rooftop
