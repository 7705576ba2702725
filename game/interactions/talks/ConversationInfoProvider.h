/*
 * Declares what gives a talk its speakers' names and portraits. It holds only references, so the
 * player provider, the assets and the names must outlive it.
 */
#pragma once

#include "game/interactions/IConversationService.h"

namespace rooftop {

class IAssetDatabase;
class IPlayerProvider;
struct UnitPreset;

class ConversationInfoProvider final : public IConversationInfoProvider
{
public:
	ConversationInfoProvider(const IPlayerProvider& players, const IAssetDatabase& assets, const UnitNamesConfig& names)
		: _players(players), _assets(assets), _names(names) {}

	LocalizationId GetUnitName(UnitType type, const UnitId& unit) const override;
	SpriteAssetId GetUnitIcon(UnitType type, const UnitId& unit, const EmotionId& emotion) const override;

private:
	const UnitPreset& Hero() const;
	// Tries the unit, then the substitute, and throws if neither has a picture.
	SpriteAssetId FindPortrait(const UnitId& unit, const EmotionId& emotion, std::string_view substitute) const;

	const IPlayerProvider& _players;
	const IAssetDatabase& _assets;
	const UnitNamesConfig& _names;
};

} // namespace rooftop
