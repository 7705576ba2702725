#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/CharacterSkinId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct CharacterSkinObtainedSignal
{
	rooftop::CharacterSkinId CharacterSkinId;
	rooftop::CharacterId CharacterId; // whose skin it is

	friend bool operator==(const CharacterSkinObtainedSignal&, const CharacterSkinObtainedSignal&) = default;

	DESCRIBED(CharacterSkinObtainedSignal)
};

struct CharacterSkinSelectedSignal
{
	CharacterSkinId SkinId;

	friend bool operator==(const CharacterSkinSelectedSignal&, const CharacterSkinSelectedSignal&) = default;

	DESCRIBED(CharacterSkinSelectedSignal)
};

// Something counted towards these skins, also towards those that are unlocked already.
struct CharacterSkinGoalChangedSignal
{
	List<CharacterSkinId> CharacterSkinIds;

	friend bool operator==(const CharacterSkinGoalChangedSignal&,
		const CharacterSkinGoalChangedSignal&) = default;

	DESCRIBED(CharacterSkinGoalChangedSignal)
};

// These skins can be obtained now.
struct CharacterSkinUnlockedSignal
{
	List<CharacterSkinId> CharacterSkinIds;
	bool IsDeferredSkinDisplay = false; // they are presented later

	friend bool operator==(const CharacterSkinUnlockedSignal&, const CharacterSkinUnlockedSignal&) = default;

	DESCRIBED(CharacterSkinUnlockedSignal)
};

} // namespace rooftop
