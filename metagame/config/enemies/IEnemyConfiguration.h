#pragma once

#include "base/ids/UnitId.h"
#include "base/records/List.h"

#include <memory>
#include <vector>

namespace rooftop {

struct IContent;
struct Stat;

class IEnemyConfiguration
{
public:
	virtual ~IEnemyConfiguration() = default;

	virtual const List<Stat>& GetStats(UnitId enemyId, int campaignLevel) const = 0;
	virtual std::vector<UnitId> GetAllEnemies() const = 0;

	// For an enemy that drops nothing it is a new content of 0 cash.
	virtual std::shared_ptr<const IContent> GetEnemyDrop(UnitId enemyId) const = 0;
};

} // namespace rooftop
