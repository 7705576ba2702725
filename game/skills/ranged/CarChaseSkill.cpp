/*
 * Lets the skill begin either as usual or at a chased car, which each availability check chooses
 * anew while the skill isn't running.
 */
#include "game/skills/ranged/CarChaseSkill.h"

#include "game/city/ICar.h"
#include "game/city/IMissionCarsRepository.h"
#include "game/skills/IWebHandle.h"
#include "game/skills/IWebPositionProvider.h"

namespace rooftop {

bool CarChaseSkill::IsAvailable(std::string_view family, ButtonState button)
{
	if (IsRunning())
		return false; // and `_car` stays: the running skill flies at it
	_car.reset();
	if (ICar* car = CanBegin(family, button) ? FindCarInAim() : nullptr)
		_car = car;
	return AbstractActiveSkill::IsAvailable(family, button) || _car;
}

ICar* CarChaseSkill::FindCarInAim() const
{
	const Ref<ICar> car = _cars.HidingFromChaseCar();
	const IWebHandle* handle = car && _web.HasZipPoint() && !_web.IsEnemyZipPoint() ? car->Handle() : nullptr;
	// A car without a handle is refused first, so that it can't match a zip point that has none
	// either.
	return handle && _web.CurrentZipPoint().Handle.Get() == handle ? car.Get() : nullptr;
}

} // namespace rooftop
