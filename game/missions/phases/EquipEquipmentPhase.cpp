/*
 * Puts a piece of equipment on the player when the phase plays and takes it off when the phase is
 * cleared. The player is looked up each time, because there may be none. AddEquipment turns a list
 * of ids into one such phase config per entry.
 */
#include "game/missions/phases/EquipEquipmentPhase.h"

#include "base/container/Container.h"
#include "game/combat/IUnitEquipment.h"
#include "game/missions/phases/FunctionPhase.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

namespace rooftop {

namespace {

class EquipEquipmentPhase final : public FunctionPhase
{
public:
	EquipEquipmentPhase(const EquipEquipmentPhaseConfig& config, const IPlayerProvider& players)
		: FunctionPhase(config), _config(config), _players(players) {}

private:
	Flow<> Play() override
	{
		_isWorn = true;
		if (IUnit* player = _players.Player())
			player->Equipment().Equip(_config.EquipmentId);
		co_return;
	}

	void OnClear() override
	{
		IUnit* player = _players.Player();
		// The exchange comes first, so the flag is reset even without a player. A phase that never
		// played removes nothing.
		if (std::exchange(_isWorn, false) && player)
			player->Equipment().Remove(_config.EquipmentId);
	}

	const EquipEquipmentPhaseConfig& _config;
	const IPlayerProvider& _players;
	bool _isWorn = false;
};

} // namespace

DESCRIBE_DERIVED(EquipEquipmentPhaseConfig, IPhaseConfig, EquipmentId)

std::shared_ptr<IPhase> EquipEquipmentPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<EquipEquipmentPhase>(*this);
}

void AddEquipment(const List<EquipmentId>& equipment, PhaseConfigs& phases)
{
	for (EquipmentId thing : equipment)
		AddPhase<EquipEquipmentPhaseConfig>(phases).EquipmentId = thing;
}

} // namespace rooftop
