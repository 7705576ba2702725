/*
 * Joins a hero's saved record with its configuration. Level and chosen skin are read from the
 * record on each call, while prices, stats and videos are looked up by its id. Changes go straight
 * into the shared record; paying and saving are left to the caller.
 */
#include "metagame/rules/heroes/Character.h"

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "base/maths/Saturate.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/heroes/ICharacterConfiguration.h"
#include "metagame/config/skins/CharacterSkinConfig.h"
#include "metagame/resources/ResourcePrice.h"
#include "metagame/state/CharacterState.h"

namespace rooftop {

// The state must not be null. `_state` is declared before the other members and so is initialised
// first; the gadget set and both icon lookups read the hero through it.
Character::Character(std::shared_ptr<CharacterState> state, IGadgetFactory& gadgets,
	const ICharacterConfiguration& configuration)
	: _state(std::move(state)), _configuration(configuration), _gadgets(_state->GadgetSet.Share(), gadgets),
	  _charactersListIconId(configuration.GetCharactersListIconId(Id())),
	  _promoCharacterIconId(configuration.GetPromoCharacterIconId(Id()))
{
}

CharacterId Character::Id() const { return _state->Id; }
int Character::Level() const { return _state->Level; }
int Character::MaxLevel() const { return _configuration.GetMaxLevel(Id()); }

const IPrice& Character::LevelUpPrice() const
{
	// There is no next level to look up here, so the price is zero and the check below isn't
	// reached.
	if (HasMaxLevel())
		return ResourcePrice::Zero;
	const IPrice* price = _configuration.GetLevelUpPrice(Id(), Level());
	// Below the last level a missing price is an error in the configuration, not a free level.
	AssertUtils::NotNull(price, "price");
	return *price;
}

void Character::LevelUp()
{
	// A hero that isn't obtained passes this check if its last level is above 0, so levelling up
	// can also take it from 0 to 1.
	if (HasMaxLevel())
		throw InvalidOperationException("The character can't level up now");
	CountUp(_state->Level);
}

float Character::BaseDamage() const { return _configuration.GetBaseDamage(Id()); }

const List<Stat>& Character::GetStats(int level) const
{
	// Only the upper end is limited: with a last level of 10, asking for 12 gives the stats of 10,
	// while 0 is passed on as it is.
	return _configuration.GetStats(Id(), std::min(level, MaxLevel()));
}

CharacterSkinId Character::DefaultSkin() const { return _configuration.GetDefaultSkin(Id()); }

CharacterSkinId Character::CurrentSkin() const
{
	const CharacterSkinId& worn = _state->SelectedSkin;
	// The saved choice isn't overwritten when its skin is no longer configured, so it is worn
	// again if the skin comes back.
	bool isConfigured = FindFirst(_configuration.GetAllSkins(Id()), &CharacterSkinConfig::Id, worn);
	return isConfigured ? worn : DefaultSkin();
}

// Takes any id without a check; `CurrentSkin` sorts out those that aren't configured for this
// hero.
void Character::SelectSkin(CharacterSkinId skinId) { _state->SelectedSkin = skinId; }

const List<VideoClipAssetId>& Character::PreviewVideo() const { return _configuration.GetPreviewVideos(Id()); }

} // namespace rooftop
