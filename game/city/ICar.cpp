/*
 * Takes one point of health from a car and logs what is left.
 */
#include "game/city/ICar.h"

#include "base/Log.h"
#include "base/text/Format.h"

namespace rooftop {

void HitCar(ICar& car)
{
	CarStatus& status = car.Status();
	// Nothing stops it at 0: a further hit makes it -1, which still counts as crashed.
	status.Health = status.Health.Value() - 1;
	Log::Current().Write(LogType::Log, Format("Shoot to car: {0}/{1}", status.Health.Value(), status.MaxHealth));
}

} // namespace rooftop
