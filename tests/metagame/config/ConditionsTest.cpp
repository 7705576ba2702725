/*
 * Fills each kind of condition with random values and checks that writing, reading and writing it
 * again gives the same document.
 */
#include "base/records/Json.h"
#include "metagame/config/conditions/ConditionConfigs.h"
#include "tests/metagame/RandomRecord.h"

using namespace rooftop;

TEST(Conditions, SurviveTheTripAsADocument)
{
	RandomRecord random(43);
	for (const Description* kind : AllKinds())
	{
		// Kinds that can't be made, or that are no conditions, are passed over.
		auto record = kind->Record->Create ? kind->Record->Make() : nullptr;
		void* condition = record ? CastTo(*DescriptionOf<IConditionConfig>(), {kind, record.get()}) : nullptr;
		if (!condition)
			continue;
		random.Fill(*kind, record.get());
		AndConditionConfig all;
		all.ConditionConfigs.Add(nullptr).SetUntyped({record, condition});
		std::string document = WriteDocument(all);
		EXPECT_EQ(WriteDocument(*ReadDocument<AndConditionConfig>(document)), document);
	}
}
