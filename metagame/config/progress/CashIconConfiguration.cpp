/*
 * Picks the sprite for an amount of cash by walking the authored icons in order of their MinAmount
 * and stopping at the first one that the amount doesn't reach.
 */
#include "metagame/config/progress/CashIconConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/progress/CashIconConfig.h"

namespace rooftop {

SpriteAssetId CashIconConfiguration::GetCashIcon(float amount) const
{
	const List<Owned<CashIconConfig>>& icons = _provider.Get().CashIconSet;
	const CashIconConfig* icon = nullptr;
	for (const CashIconConfig& next : Records(icons))
	{
		// With minimums 0, 100 and 500, an amount of 250 stops at 500 and gets the icon of 100.
		// The first entry is never compared, so an amount below its minimum still gets its icon.
		if (icon && amount < next.MinAmount)
			return icon->IconId;
		icon = &next;
	}
	return Last(icons).IconId;
}

} // namespace rooftop
