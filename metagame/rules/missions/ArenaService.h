/*
 * Declares the step that fits the saved arenas to the configuration. It clears the current arena,
 * so it belongs before any entering.
 */
#pragma once

#include "metagame/rules/missions/IArenaService.h"

namespace rooftop {

class IArenaConfiguration;
class IGameStateStorage;

class ArenaService final : public IArenaService
{
public:
	ArenaService(IGameStateStorage& storage, const IArenaConfiguration& configuration)
		: _storage(storage), _configuration(configuration) {}

	void RefreshArenas() override;

private:
	IGameStateStorage& _storage;
	const IArenaConfiguration& _configuration;
};

} // namespace rooftop
