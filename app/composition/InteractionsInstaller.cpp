#include "app/composition/InteractionsInstaller.h"

#include "app/composition/BindConfig.h"
#include "base/container/Container.h"
#include "game/interactions/quicktime/QuickTimeEventFactory.h"
#include "game/interactions/registry/GameObjectRegistry.h"
#include "game/interactions/rules/ActionService.h"
#include "game/interactions/rules/ConditionService.h"
#include "game/interactions/rules/Rules.h"
#include "game/interactions/tutorials/SkillTutorialController.h"
#include "game/interactions/tutorials/TutorialObjects.h"

namespace rooftop {

void BindInteractions(Container& container)
{
	container.Bind<ConditionService>().As<IConditionService, INeedInitialize>().Single();
	AddMissionConditions(container);
	AddProgressConditions(container);
	AddHeroConditions(container);
	AddScreenConditions(container);
	AddPlayConditions(container);
	AddTutorialConditions(container);
	container.Bind<ActionService>().As<IActionService, INeedInitialize>().Single();
	AddActions(container);
	container.Bind<GameObjectRegistry>().As<IGameObjectRegistry>().Single();
	container.Bind<TutorialTargetObjectRegistry>().As<ITutorialTargetObjectRegistry>().Single();
	BindConfig<TutorialConfiguration>(container);
	container.Bind<SkillTutorialController>().As<ISkillTutorialController, ISkillTutorialContext>().Single();
	container.Bind<QuickTimeEventFactory>().As<IQuickTimeEventFactory>().Single();
	container.Bind<TutorialObjects>().As<ITutorialObjects>().Single();
}

} // namespace rooftop
