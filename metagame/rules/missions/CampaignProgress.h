#pragma once

#include "metagame/contents/ContentItem.h"
#include "metagame/contents/Contents.h"
#include "metagame/contents/ResourceContent.h"

namespace rooftop {

struct CampaignProgressState;

class CampaignProgress
{
public:
	explicit CampaignProgress(std::shared_ptr<CampaignProgressState> state);

	int CurrentLevel() const; // to be played next, from 1
	int LevelsCompleted() const { return CurrentLevel() - 1; }
	bool IsLastCompletedLevelBoss() const;

	// What the last mission gave, with one sum for each kind of resource.
	std::vector<ContentItem> LastRegularReward() const;

	// One kind of resource in the last reward, such as `Cash`; an amount of 0 if there is none.
	template<class Kind>
	Kind GetLastRegularResourceReward() const
	{
		for (const ContentItem& item : LastRegularReward())
			if (auto* content = dynamic_cast<const ResourceContent*>(item.Content.Get()))
				if (auto* resource = dynamic_cast<const Kind*>(content->Resource.Get()))
					return *resource;
		return Kind();
	}

	void SetLevel(int level);
	void CompleteLevel(const Contents& missionReward, bool isBoss);

private:
	std::shared_ptr<CampaignProgressState> _state;
};

} // namespace rooftop
