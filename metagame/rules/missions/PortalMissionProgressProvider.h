/*
 * Supplies portal progress already joined with its configuration, so callers pass only levels and
 * indexes.
 */
#pragma once

#include "metagame/rules/missions/IPortalMissionProgressProvider.h"

namespace rooftop {

class IPortalMissionConfiguration;
class IGameStateStorage;

class PortalMissionProgressProvider final : public IPortalMissionProgressProvider
{
public:
	PortalMissionProgressProvider(IGameStateStorage& storage, const IPortalMissionConfiguration& configuration)
		: _storage(storage), _configuration(configuration) {}

	PortalMissionProgress Get() const override;

private:
	// Both references are borrowed; the configuration must also outlive the progress objects
	// handed out.
	IGameStateStorage& _storage;
	const IPortalMissionConfiguration& _configuration;
};

} // namespace rooftop
