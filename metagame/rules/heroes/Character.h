#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/CharacterSkinId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/ids/VideoClipAssetId.h"
#include "metagame/rules/gadgets/GadgetSet.h"

namespace rooftop {

class ICharacterConfiguration;
struct CharacterState;
struct IPrice;
struct Stat;

// A hero, and how far the player has come with it. There is one object for each, see `CharacterSet`.
class Character
{
public:
	Character(std::shared_ptr<CharacterState> state, IGadgetFactory& gadgets,
		const ICharacterConfiguration& configuration);

	const std::shared_ptr<CharacterState>& State() const { return _state; }
	CharacterId Id() const;
	int Level() const; // 0 until it is obtained
	bool IsObtained() const { return Level() > 0; }
	int MaxLevel() const;
	bool HasMaxLevel() const { return Level() >= MaxLevel(); }
	bool CanLevelUp() const { return !HasMaxLevel(); }
	const IPrice& LevelUpPrice() const; // nothing at the last level
	void LevelUp();                     // without paying

	float BaseDamage() const;
	const List<Stat>& Stats() const { return GetStats(Level()); }
	const List<Stat>& GetStats(int level) const; // beyond the last level those of the last one

	rooftop::GadgetSet& GadgetSet() { return _gadgets; }

	CharacterSkinId DefaultSkin() const;
	CharacterSkinId CurrentSkin() const; // the default one in place of a retired one
	void SelectSkin(CharacterSkinId skinId);

	SpriteAssetId CharactersListIconId() const { return _charactersListIconId; }
	SpriteAssetId PromoCharacterIconId() const { return _promoCharacterIconId; }
	const List<VideoClipAssetId>& PreviewVideo() const;

private:
	std::shared_ptr<CharacterState> _state;
	const ICharacterConfiguration& _configuration;
	rooftop::GadgetSet _gadgets;
	SpriteAssetId _charactersListIconId;
	SpriteAssetId _promoCharacterIconId;
};

} // namespace rooftop
