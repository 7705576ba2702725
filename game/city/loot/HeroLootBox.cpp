/*
 * Looks up the box's type by its hero in the configuration, and joins type and hero into the sense
 * id, so two heroes' boxes of one type have different ids.
 */
#include "game/city/loot/HeroLootBox.h"

#include "base/container/Container.h"
#include "base/text/Format.h"
#include "game/camera/IHeroSenseObject.h"
#include "metagame/config/heroes/IHeroBoxConfiguration.h"
#include "metagame/info/IHeroBoxInfo.h"

namespace rooftop {

DESCRIBE_DERIVED(HeroLootBox, ThrownLootBox, CharacterId)

LootBoxType HeroLootBox::LootBoxType() const { return _configuration->GetInfo(CharacterId).LootBoxType; }

std::string HeroLootBox::SenseId() const { return Format("{0}_{1}", LootBoxType(), CharacterId); }

void HeroLootBox::EnableHighlight()
{
	// A box without a sense item ignores the call.
	if (HeroSenseItem())
		HeroSenseItem()->EnableHighlight();
}

} // namespace rooftop
