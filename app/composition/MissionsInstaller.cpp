#include "app/composition/MissionsInstaller.h"

#include "app/composition/BindConfig.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/enemies/IBotsBrain.h"
#include "game/missions/phases/PhaseFactory.h"
#include "game/missions/places/SpawnPointsManager.h"
#include "game/missions/SpawnVariantsConfig.h"
#include "game/missions/waves/WaveFight.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnitFactory.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/rules/metrics/IGameMetricWriter.h"

namespace rooftop {

void BindMissions(Container& container)
{
	BindConfig<SpawnVariantsConfig>(container);
	container.Bind<SpawnPointsManager>().As<ISpawnPointsProvider, ISpawnPointsStorage>().Single();
	container.Bind<PhaseFactory>().As<IPhaseFactory>().Single();
	container.Bind<WaveFight>().PerInjection();
}

} // namespace rooftop
