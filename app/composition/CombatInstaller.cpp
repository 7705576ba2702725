/*
 * Registers the handling of hits: first the configs, then the receiver of combat messages, the
 * shield and highlight effects, and the services for handling and sending damage. It creates and
 * calls nothing itself, and the order of the lines is also the order of initialisation.
 */
#include "app/composition/CombatInstaller.h"

#include "app/composition/BindConfig.h"
#include "game/combat/CombatMessagesViewSettings.h"
#include "game/combat/EnergeticShieldEffectConfig.h"
#include "game/combat/EquipmentSetConfig.h"
#include "game/combat/ImpactEffectsSettings.h"
#include "game/combat/handlers/AbstractDamageHandler.h"
#include "game/combat/handlers/DamageHandlerService.h"
#include "game/combat/messages/CombatMessagesReceiver.h"
#include "game/combat/senders/AbstractDamageSender.h"
#include "game/combat/senders/DamageSenderService.h"
#include "game/combat/shield/EnergeticShieldEffectController.h"
#include "game/combat/shield/HighlightUnitEffectService.h"
#include "game/combat/shield/PlayerEnergeticShieldService.h"
#include "game/units/FocusMultiplicationConfig.h"

namespace rooftop {

void BindCombat(Container& container)
{
	BindConfig<CombatMessagesViewSettings>(container);
	BindConfig<UnitDamageHandlersConfig>(container);
	BindConfig<UnitDamageSendersConfig>(container);
	BindConfig<CounterReactionsConfig>(container);
	BindConfig<EnergeticShieldEffectConfig>(container);
	BindConfig<EquipmentSetConfig>(container);
	BindConfig<FocusMultiplicationConfig>(container);
	BindConfig<ImpactEffectsSettings>(container);
	container.Bind<CombatMessagesReceiver>().As<ICombatMessagesReceiver>().Single();
	container.Bind<HighlightUnitEffectService>().As<IHighlightUnitEffectService>().Single();
	container.Bind<PlayerEnergeticShieldService>().As<IPlayerEnergeticShieldService>().Single();
	// IInitialize is its sole interface here: it is started through the hook, and nobody can ask
	// for it as a shield service. That part falls to PlayerEnergeticShieldService above.
	container.Bind<EnergeticShieldEffectController>().As<IInitialize>().Single();
	// This service and the next have no interface, so their users depend on the concrete classes;
	// giving them As would change what those users must ask for.
	container.Bind<DamageHandlerService>().Single();
	container.Bind<DamageSenderService>().Single();
}

} // namespace rooftop
