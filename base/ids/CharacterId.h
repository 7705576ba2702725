/*
 * Defines the ids of heroes, with constants for those that code names. The constants are defined
 * below the struct because its type is incomplete inside its own braces.
 */
#pragma once

#include "base/ids/Id.h"

namespace rooftop {

struct UnitId;

// A playable hero.
struct CharacterId : Id<CharacterId>
{
	using Id::Id;
	explicit CharacterId(const UnitId& unit); // see base/ids/UnitId.h

	static const CharacterId Korvex, VuvaVor, Varu, Zuveruzo, Vurever, Zovozizad, Ruved;
};

inline const CharacterId
	CharacterId::Korvex("Korvex"),
	CharacterId::VuvaVor("VuvaVor"),
	CharacterId::Varu("Varu"),
	CharacterId::Zuveruzo("Zuveruzo"),
	CharacterId::Vurever("Vurever"),
	CharacterId::Zovozizad("Zovozizad"),
	CharacterId::Ruved("Ruved");

} // namespace rooftop
