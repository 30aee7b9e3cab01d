#pragma once

// Pushes the ways to reach customer service.
struct CustomerCareRoute
{
};
