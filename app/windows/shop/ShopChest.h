#pragma once

namespace rooftop {

class Duration;
class IGameStateStorage;
class IShopAdsConfiguration;
struct OfferId;

// What the player gets in the shop for an ad, again and again, but not at once.
class ShopChest
{
public:
	ShopChest(const IShopAdsConfiguration& configuration, IGameStateStorage& storage)
		: _configuration(configuration), _storage(storage) {}

	bool Is(const OfferId& offer) const;
	Duration TimeLeft() const; // nothing or less: the player can have the chest now
	void CoolDown();           // starts the wait for the next chest

private:
	const IShopAdsConfiguration& _configuration;
	IGameStateStorage& _storage;
};

} // namespace rooftop
