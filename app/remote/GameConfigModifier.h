#pragma once
namespace rooftop { struct IGameConfigModifier { virtual ~IGameConfigModifier() = default; }; struct GameConfigModifier : IGameConfigModifier {}; }
