/*
 * Checks what the kinds of content have in common: matching, cloning, saving with a type tag and
 * refusing missing arguments. AllContents supplies one list of samples that the matching and
 * saving tests both walk through. The last test covers ContentUtils, which merges the resource
 * items of a reward list. Contents are held by owning pointers, so tests cast to the concrete kind
 * to look inside.
 */
#include "base/Errors.h"
#include "base/records/Json.h"
#include "metagame/contents/BattlePassContent.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterRandomSkillContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/CharacterSkinProgressionRewardContent.h"
#include "metagame/contents/ContentUtils.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/contents/NoAdsContent.h"
#include "metagame/contents/PlayOfflineContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/contents/TemporaryCharacterContent.h"
#include "metagame/contents/TemporarySkillContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/CharacterParts.h"
#include "metagame/resources/HeroToken.h"
#include "metagame/resources/Toxin.h"

using namespace rooftop;

namespace {

const CharacterId varu = CharacterId::Varu;

// Two of each kind: one thing, and the same kind of thing that is another one where there are several.
List<Owned<IContent>> AllContents()
{
	// The order matters to the saving test, which checks the first entry and the last two in the
	// written document.
	List<Owned<IContent>> all;
	all.Add(Make<ResourceContent>(Make<Cash>(10)));
	all.Add(Make<ResourceContent>(Make<HeroToken>(10)));
	// These two share both the content type and the resource type, and differ only by hero.
	all.Add(Make<ResourceContent>(Make<CharacterParts>(varu, 10)));
	all.Add(Make<ResourceContent>(Make<CharacterParts>(CharacterId::Ruved, 10)));
	all.Add(Make<CharacterContent>(varu, 2));
	all.Add(Make<CharacterContent>(CharacterId::Ruved, 2));
	all.Add(Make<TemporaryCharacterContent>(varu, 2));
	all.Add(Make<TemporaryCharacterContent>(CharacterId::Ruved, 2));
	all.Add(Make<SkillContent>(SkillId("Zip"), 1));
	all.Add(Make<SkillContent>(SkillId("Kick"), 1));
	all.Add(Make<TemporarySkillContent>(SkillId("Zip"), 1));
	all.Add(Make<TemporarySkillContent>(SkillId("Kick"), 1));
	all.Add(Make<CharacterSkinContent>(CharacterSkinId("Red")));
	all.Add(Make<CharacterSkinContent>(CharacterSkinId("Blue")));
	all.Add(Make<CharacterSkinProgressionRewardContent>(CharacterSkinId("Red")));
	all.Add(Make<CharacterSkinProgressionRewardContent>(CharacterSkinId("Blue")));
	all.Add(Make<GadgetContent>(GadgetId("Drone")));
	all.Add(Make<GadgetContent>(GadgetId("Mine")));
	// The kinds from here on carry no id to tell two apart, so one of each is enough.
	all.Add(Make<CharacterRandomSkillContent>());
	all.Add(Make<BattlePassContent>());
	all.Add(Make<NoAdsContent>());
	all.Add(Make<PlayOfflineContent>());
	return all;
}

ContentItem Item(Owned<IContent> content, Rarity rarity = Rarity::None, bool isHidden = false)
{
	return ContentItem(std::move(content), rarity, isHidden);
}

// Runs the action and returns the argument name from the expected exception. An exception of an
// unrelated type isn't caught and fails the calling test, while no exception gives a text that
// can't equal an argument name.
template<class Error>
std::string ArgumentOf(auto&& action)
{
	try
	{
		action();
		return "nothing was thrown";
	}
	catch (const Error& error)
	{
		return error.ArgumentName();
	}
}

} // namespace

TEST(Content, MatchesItsCopyAndNothingElse)
{
	List<Owned<IContent>> all = AllContents();
	// Compares each of the 22 samples with a clone of each, itself included, so exactly the
	// diagonal may match. This covers IsMatch and Clone together: a clone that lost its id would
	// fail on the diagonal.
	for (int i = 0; i < all.Count(); ++i)
		for (int j = 0; j < all.Count(); ++j)
			EXPECT_EQ(all[i]->IsMatch(*all[j]->Clone()), i == j) << KindName(*all[i]) << " and " << KindName(*all[j]);
}

TEST(Content, MatchesWhateverTheAmountsAndLevels)
{
	// Matching asks whether it is the same kind of thing; 10 and 3 cash match, as do levels 1 and
	// 5 of one skill.
	EXPECT_TRUE(ResourceContent(Make<Cash>(10)).IsMatch(ResourceContent(Make<Cash>(3))));
	EXPECT_TRUE(SkillContent(SkillId("Zip"), 1).IsMatch(SkillContent(SkillId("Zip"), 5)));
}

TEST(Content, CopiesShareNothing)
{
	ResourceContent content(Make<Cash>(10));
	Owned<IContent> copy = content.Clone();
	// The change goes through the copy's resource, so a clone that shared the resource would turn
	// the original's 10 into 99.
	dynamic_cast<ResourceContent&>(*copy).Resource->Amount.Set(99);
	EXPECT_EQ(content.Resource->Amount.Value(), 10);

	// The clone keeps the gadget but not this flag, which starts as false again.
	GadgetContent gadget(GadgetId("Drone"));
	gadget.EquipImmediately = true;
	EXPECT_FALSE(dynamic_cast<GadgetContent&>(*gadget.Clone()).EquipImmediately);
}

TEST(Content, IsSavedWithItsKind)
{
	List<Owned<IContent>> all = AllContents();
	std::string document = WriteDocument(all);
	EXPECT_THAT(document, testing::StartsWith(R"([{"$type":"ResourceContent","Resource":{"$type":"Cash","Amount":10}},)"));
	EXPECT_THAT(document, testing::HasSubstr(R"({"$type":"GadgetContent","GadgetId":"Drone","EquipImmediately":false})"));
	EXPECT_THAT(document, testing::EndsWith(R"({"$type":"NoAdsContent"},{"$type":"PlayOfflineContent"}])"));

	// Reading back needs the type tags to create the right kinds. The two documents are compared,
	// which covers the members that are written.
	List<Owned<IContent>> read;
	ReadDocument(document, *DescriptionOf<List<Owned<IContent>>>(), &read);
	EXPECT_EQ(WriteDocument(read), document);
}

TEST(Content, NeedsWhatItNames)
{
	EXPECT_EQ(ArgumentOf<ArgumentException>([] { CharacterContent(CharacterId(""), 1); }), "characterId");
	// A default-made id and a null pointer both count as missing, and the exception names the
	// constructor's parameter.
	EXPECT_EQ(ArgumentOf<ArgumentNullException>([] { TemporarySkillContent(SkillId(), 1); }), "skillId");
	EXPECT_EQ(ArgumentOf<ArgumentNullException>([] { ResourceContent(nullptr); }), "resource");
	EXPECT_EQ(ArgumentOf<ArgumentNullException>([] { ContentItem(nullptr, Rarity::Common, false); }), "content");
	// Reading a document runs into the same check, so a record without its id can't be loaded.
	EXPECT_EQ(ArgumentOf<ArgumentNullException>([] { ReadDocument<GadgetContent>("{}"); }), "gadgetId");

	// The default constructor skips that check and starts at level 1.
	EXPECT_EQ(TemporarySkillContent().SkillId, SkillId(""));
	EXPECT_EQ(TemporarySkillContent().Level, 1);
}

TEST(ContentUtils, SumsTheResourcesBehindTheRest)
{
	std::vector<ContentItem> items;
	// The first cash item is rare and hidden, the later one common and visible, to show whose
	// settings survive.
	items.push_back(Item(Make<ResourceContent>(Make<Cash>(10)), Rarity::Rare, true));
	items.push_back(Item(Make<CharacterSkinContent>(CharacterSkinId("Red"))));
	items.push_back(Item(Make<ResourceContent>(Make<Toxin>(5))));
	items.push_back(Item(Make<ResourceContent>(Make<Cash>(3)), Rarity::Common));

	// Cash 10 and cash 3 become one item of 13 in the place of the later one, behind the toxin.
	// Its rarity and hidden flag come from the first cash item, and the skin moves ahead of the
	// resources.
	items = ContentUtils::AppendItemsByContentType(std::move(items));
	ASSERT_EQ(items.size(), 3u);
	EXPECT_EQ(KindName(*items[0].Content), "CharacterSkinContent");
	EXPECT_EQ(dynamic_cast<ResourceContent&>(*items[1].Content).Resource->ToString(), "Toxin 5");
	EXPECT_EQ(dynamic_cast<ResourceContent&>(*items[2].Content).Resource->Amount.Value(), 13);
	EXPECT_EQ(items[2].Rarity, Rarity::Rare);
	EXPECT_TRUE(items[2].IsHide);

	EXPECT_TRUE(ContentUtils::AppendItemsByContentType({}).empty());
}
