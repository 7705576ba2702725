/*
 * The read-only view of the configured hero boxes, as a whole list or by hero.
 */
#pragma once

#include "base/ids/CharacterId.h"
#include "base/records/List.h"
#include "base/records/Owned.h"

namespace rooftop {

struct HeroBoxConfig;
struct IHeroBoxInfo;

class IHeroBoxConfiguration
{
public:
	virtual ~IHeroBoxConfiguration() = default;

	virtual const List<Owned<HeroBoxConfig>>& GetAllInfo() const = 0;
	// Expects a hero that has a box, as the reference leaves no way to report a miss.
	virtual const IHeroBoxInfo& GetInfo(CharacterId characterId) const = 0; // of the hero's first box
};

} // namespace rooftop
