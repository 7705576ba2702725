/*
 * Registers the services for performance, effect quality, the watchdog and the native start, each
 * as a single object behind interfaces. Nothing is resolved here.
 */
#include "app/composition/PhoneInstaller.h"

#include "base/container/Container.h"
#include "game/ads/showing/ANRWatchDogService.h"
#include "game/ads/showing/NativeServicesInitializer.h"
#include "game/core/quality/DynamicQualityController.h"
#include "game/core/quality/EffectQuality.h"
#include "game/core/quality/PerformanceService.h"

namespace rooftop {

void BindPhone(Container& container)
{
	container.Bind<PerformanceService>().As<IPerformanceService, INeedInitialize>().Single();
	// Both interfaces lead to one controller, so the cheat option acts on the same object that
	// gets initialized.
	container.Bind<DynamicQualityController>().As<INeedInitialize, IDynamicQualityCheatOption>().Single();
	container.Bind<EffectQuality>().As<IInitialize>().Single();
	container.Bind<ANRWatchDogService>().As<IANRWatchDogService>().Single();
	container.Bind<NativeServicesInitializer>().As<INativeServicesInitializer>().Single();
}

} // namespace rooftop
