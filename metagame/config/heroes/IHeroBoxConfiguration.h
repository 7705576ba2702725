#pragma once

#include "base/List.h"
#include "base/Owned.h"
#include "base/ids/CharacterId.h"

namespace rooftop {

struct HeroBoxConfig;
struct IHeroBoxInfo;

class IHeroBoxConfiguration
{
public:
	virtual ~IHeroBoxConfiguration() = default;

	virtual const List<Owned<HeroBoxConfig>>& GetAllInfo() const = 0;
	virtual const IHeroBoxInfo& GetInfo(CharacterId characterId) const = 0; // of the hero's first box
};

} // namespace rooftop
