/*
 * Registers how the player deals with the world outside fights: conditions and actions of the
 * rules, tutorials, talks, objects to interact with and quick time events. The two rule services
 * come first, each followed by the calls that add its conditions or actions. Tutorials and talks
 * then bring their configs along, and the tutorial controller closes the list so that it starts
 * after the rule services.
 */
#include "app/composition/InteractionsInstaller.h"

#include "app/composition/BindConfig.h"
#include "base/container/Container.h"
#include "game/interactions/InteractableObjectSettings.h"
#include "game/interactions/objects/InteractableObjectIndicatorsService.h"
#include "game/interactions/objects/InteractableObjectsService.h"
#include "game/interactions/quicktime/QuickTimeEventFactory.h"
#include "game/interactions/rules/ActionService.h"
#include "game/interactions/rules/ConditionService.h"
#include "game/interactions/rules/Rules.h"
#include "game/interactions/talks/ConversationInfoProvider.h"
#include "game/interactions/talks/ConversationService.h"
#include "game/interactions/tutorials/SkillTutorialController.h"
#include "game/interactions/tutorials/TutorialController.h"
#include "studio/scene/ObjectsByTag.h"

namespace rooftop {

void BindInteractions(Container& container)
{
	// The service is bound once, and the six calls below add conditions by topic. A new condition
	// belongs in the matching group, not in a binding of its own here.
	container.Bind<ConditionService>().As<IConditionService, INeedInitialize>().Single();
	AddMissionConditions(container);
	AddProgressConditions(container);
	AddHeroConditions(container);
	AddScreenConditions(container);
	AddPlayConditions(container);
	AddTutorialConditions(container);
	container.Bind<ActionService>().As<IActionService, INeedInitialize>().Single();
	AddActions(container);
	// The template takes the interface as its argument and is bound under that same interface, so
	// users ask for IGameObjectRegistry and never see how objects are found.
	container.Bind<ObjectsByTag<IGameObjectRegistry>>().As<IGameObjectRegistry>().Single();
	BindConfig<TutorialConfiguration>(container);
	// One object under two interfaces: one for those who run a skill tutorial and one for those
	// who need its context.
	container.Bind<SkillTutorialController>().As<ISkillTutorialController, ISkillTutorialContext>().Single();
	BindConfig<ConversationDatabaseConfig>(container);
	BindConfig<ConversationTypingConfig>(container);
	BindConfig<UnitNamesConfig>(container);
	container.Bind<ConversationService>().As<IConversationService, IConversationProvider>().Single();
	container.Bind<ConversationInfoProvider>().As<IConversationInfoProvider>().Single();
	BindConfig<InteractableObjectSettings>(container);
	container.Bind<InteractableObjectsService>().As<IInteractableObjectsService>().Single();
	// NonLazy, because indicators have to exist before anybody asks for them. As a scene tenant it
	// is bound ahead of those of BindCity.
	container.Bind<InteractableObjectIndicatorsService>().As<IInteractableObjectIndicatorsService, ISceneTenant>().Single().NonLazy();
	container.Bind<QuickTimeEventFactory>().As<IQuickTimeEventFactory>().Single();
	// It shares INeedInitialize with ConditionService and ActionService. Standing below both, it
	// is initialised when they are ready; moved above them it would start too early.
	container.Bind<TutorialController>().As<ITutorialController, INeedInitialize, ITick>().Single();
}

} // namespace rooftop
