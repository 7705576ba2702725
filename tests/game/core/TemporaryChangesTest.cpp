#include "game/core/TemporaryChanges.h"

#include "base/Context.h"
#include "base/Log.h"
#include "base/events/Event.h"

using namespace rooftop;

namespace {

struct Body : Referable
{
	char LayerLetter() const { return _layer; }
	void SetLayer(char layer)
	{
		_layer = layer;
		Changed.Raise();
	}

	bool Has(int attribute) const { return Attributes[attribute]; }

	Event<> Changed;
	bool Attributes[3] = {};

private:
	char _layer = 'P';
};

using LayerOf = ValueOf<&Body::LayerLetter, &Body::SetLayer>;

struct HasAttribute
{
	int Attribute = 0;
	bool Get(const Body& body) const { return body.Attributes[Attribute]; }
	void Set(Body& body, bool has) const { body.Attributes[Attribute] = has; }
};

struct TemporaryChangesTest : testing::Test
{
	Context Fresh;
	std::unique_ptr<Body> Hero = std::make_unique<Body>();
	TemporaryChanges Jump, Strike, Shield;

	void Set(TemporaryChanges& by, char layer) { by.Set(LayerOf(), *Hero, layer); }
};

} // namespace

// Three that each put the hero on a layer and end in any order; then he is where he was.
TEST_F(TemporaryChangesTest, WhoeverEndsFirstTheLastOneWinsAndNothingStays)
{
	struct Case { const char* Layers; const char* Ends; const char* Expected; };
	const Case cases[] = {
		{"SSS", "012", "SSP"}, // the same layer: nobody loses his, and it doesn't stay
		{"SSS", "210", "SSP"},
		{"STU", "012", "UUP"},
		{"STU", "102", "UUP"},
		{"STU", "210", "TSP"},
		{"STU", "120", "USP"},
		{"SPS", "012", "SSP"}, // one of them wants what it was before
		{"SPS", "201", "PPP"},
	};
	for (const Case& one : cases)
	{
		TemporaryChanges* all[] = {&Jump, &Strike, &Shield};
		for (int i = 0; i < 3; ++i)
			Set(*all[i], one.Layers[i]);
		std::string seen;
		for (const char* end = one.Ends; *end; ++end)
		{
			all[*end - '0']->TakeBack();
			seen += Hero->LayerLetter();
		}
		EXPECT_EQ(seen, one.Expected) << one.Layers << " ending in the order " << one.Ends;
	}
}

TEST_F(TemporaryChangesTest, WhatSomebodySetsMeanwhileStays)
{
	Set(Jump, 'S');
	Hero->SetLayer('X');
	Jump.TakeBack();
	EXPECT_EQ(Hero->LayerLetter(), 'X');

	// Also under a later change.
	Set(Jump, 'S');
	Hero->SetLayer('Y');
	Set(Strike, 'T');
	Jump.TakeBack();
	EXPECT_EQ(Hero->LayerLetter(), 'T');
	Strike.TakeBack();
	EXPECT_EQ(Hero->LayerLetter(), 'Y');
}

// A skill that is used again inside its own end: `Status` tells of the end, and the new use begins in there.
TEST_F(TemporaryChangesTest, TheNextUseBeginsInsideTheEnd)
{
	Set(Jump, 'S');
	TemporaryChanges made = std::move(Jump);
	Set(Jump, 'S');
	made.TakeBack();
	EXPECT_EQ(Hero->LayerLetter(), 'S') << "the new use has lost its layer";
	Jump.TakeBack();
	EXPECT_EQ(Hero->LayerLetter(), 'P') << "nobody takes it back";
}

TEST_F(TemporaryChangesTest, ListenersMayChangeTheSameValue)
{
	Set(Jump, 'S');
	Subscription next = Hero->Changed.Subscribe([&, isFirst = true]() mutable {
		if (std::exchange(isFirst, false))
			Set(Strike, 'T');
	});
	Jump.TakeBack(); // writes P; whoever hears of it wants T
	EXPECT_EQ(Hero->LayerLetter(), 'T');
	Strike.TakeBack();
	EXPECT_EQ(Hero->LayerLetter(), 'P');

	// The same while the first change is being made.
	next = Hero->Changed.Subscribe([&, isFirst = true]() mutable {
		if (std::exchange(isFirst, false))
			Set(Strike, 'T');
	});
	Set(Jump, 'S');
	EXPECT_EQ(Hero->LayerLetter(), 'T');
	Jump.TakeBack();
	EXPECT_EQ(Hero->LayerLetter(), 'T');
	Strike.TakeBack();
	EXPECT_EQ(Hero->LayerLetter(), 'P');
}

TEST_F(TemporaryChangesTest, AListenersErrorKeepsNothingElse)
{
	std::vector<LogLine>& lines = Log::Current().KeepLines();
	Jump.Set(HasAttribute{1}, *Hero, true);
	Set(Jump, 'S');
	Jump.Set(HasAttribute{2}, *Hero, true);
	Subscription failing = Hero->Changed.Subscribe([] { throw Exception("the health bar is gone"); });
	Jump.TakeBack();
	EXPECT_EQ(lines.size(), 1u);
	EXPECT_FALSE(Hero->Has(1) || Hero->Has(2));
}

TEST_F(TemporaryChangesTest, EndsWithItsOwnerAndOutlivesTheThing)
{
	{
		TemporaryChanges passing;
		passing.Set(HasAttribute{1}, *Hero, true);
		passing.Set(HasAttribute{2}, *Hero, true);
		EXPECT_TRUE(Hero->Has(1) && Hero->Has(2));
	}
	EXPECT_FALSE(Hero->Has(1) || Hero->Has(2));

	Set(Jump, 'S');
	Hero.reset();
	Jump.TakeBack();
}
