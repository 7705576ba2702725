/*
 * Picks the hiding car only if the web's zip point, not being an enemy's, is on the very handle of
 * that car; otherwise gives null.
 */
#include "game/skills/ranged/ChasedCar.h"

#include "game/city/ICar.h"
#include "game/city/IMissionCarsRepository.h"
#include "game/skills/IWebHandle.h"
#include "game/skills/IWebPositionProvider.h"

namespace rooftop {

ICar* FindChasedCarInAim(const IWebPositionProvider& web, const IMissionCarsRepository& cars)
{
	const Ref<ICar> car = cars.HidingFromChaseCar();
	const IWebHandle* handle = car && web.HasZipPoint() && !web.IsEnemyZipPoint() ? car->Handle() : nullptr;
	return handle && web.CurrentZipPoint().Handle.Get() == handle ? car.Get() : nullptr;
}

} // namespace rooftop
