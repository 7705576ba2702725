/*
 * Finds the name and the portrait of whoever speaks in a talk. The hero is asked for anew on each
 * call, so a change of hero shows at once, while others are looked up by their unit id. What can't
 * be found ends in a ConfigurationException.
 */
#include "game/interactions/talks/ConversationInfoProvider.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "game/core/IAssetDatabase.h"
#include "game/interactions/talks/PlayerOf.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"

namespace rooftop {

const UnitPreset& ConversationInfoProvider::Hero() const { return PlayerOf(_players).Stats().Preset(); }

LocalizationId ConversationInfoProvider::GetUnitName(UnitType type, const UnitId& unit) const
{
	// For the player the unit id is ignored, and his preset gives the name.
	if (type == UnitType::Player)
		return Hero().Name.Term();
	const LocalizationId* name = _names.Find(unit);
	if (!name)
		throw ConfigurationException(Format("Can't find {0} with id {1}", "UnitName", unit));
	return *name;
}

SpriteAssetId ConversationInfoProvider::GetUnitIcon(UnitType type, const UnitId& unit, const EmotionId& emotion) const
{
	return type == UnitType::Player ? FindPortrait(Hero().Id, emotion, CharacterId::Korvex.View())
									: FindPortrait(unit, emotion, "NPC");
}

SpriteAssetId ConversationInfoProvider::FindPortrait(
	const UnitId& unit, const EmotionId& emotion, std::string_view substitute) const
{
	// The unit's own pictures come first, whatever the mood. For "Guard" and "Angry" with "NPC" as
	// substitute: GuardAngry, GuardDefault, NPCAngry, NPCDefault.
	for (std::string_view name : {unit.View(), substitute})
		for (std::string_view mood : {emotion.View(), std::string_view("Default")})
			if (const SpriteAssetId portrait(Format("{0}{1}", name, mood)); _assets.HasSprite(portrait))
				return portrait;
	throw ConfigurationException(Format("Can't find {0} with id {1}{2}", "SpriteAsset", unit, emotion));
}

} // namespace rooftop
