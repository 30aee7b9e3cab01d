#pragma once

#include "Platform/Foundation/Object.h"

// The fonts and colours that layouts may name. Each field is named after its function in the design system.

struct TypeScaleValues : Object
{
    const Fields &fields() const override;
};

struct PaletteValues : Object
{
    const Fields &fields() const override;
};
