/*
 * Ties a thrown loot box to one hero and offers it as an IHeroBox. Its type comes from the
 * configuration, so Construct has to run before the type or the sense id is asked for.
 */
#pragma once

#include "base/ids/CharacterId.h"
#include "game/city/IHeroBoxService.h"
#include "game/city/loot/ThrownLootBox.h"

namespace rooftop {

class IHeroBoxConfiguration;

class HeroLootBox : public ThrownLootBox, public IHeroBox
{
public:
	rooftop::CharacterId CharacterId; // who is in it

	void Construct(const IHeroBoxConfiguration& configuration) { _configuration = &configuration; }

	rooftop::LootBoxType LootBoxType() const override;
	void EnableHighlight() override;

	DESCRIBED(HeroLootBox)

protected:
	std::string SenseId() const override;

private:
	const IHeroBoxConfiguration* _configuration = nullptr;
};

} // namespace rooftop
