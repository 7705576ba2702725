/*
 * Declares the provider of arena sets. The configuration must outlive the sets as well, since each
 * keeps a reference to it.
 */
#pragma once

#include "metagame/rules/missions/IArenaSetProvider.h"

namespace rooftop {

class IArenaConfiguration;
class IGameStateStorage;

class ArenaSetProvider final : public IArenaSetProvider
{
public:
	ArenaSetProvider(IGameStateStorage& storage, const IArenaConfiguration& configuration)
		: _storage(storage), _configuration(configuration) {}

	ArenaSet Get() const override;

private:
	IGameStateStorage& _storage;
	const IArenaConfiguration& _configuration;
};

} // namespace rooftop
