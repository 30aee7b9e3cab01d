#pragma once

#include "Core/DataModel/Policies/HotelPolicy.h"

#include <vector>

struct RZJSONPoliciesGroup;

// Policies of a property that belong together under a name.
struct HotelPolicyGroup
{
    int ID = 0;
    QString name;
    int type_id = 0;
    std::vector<HotelPolicy> policies;

    HotelPolicyGroup() = default;
    explicit HotelPolicyGroup(const RZJSONPoliciesGroup &response);

    friend bool operator==(const HotelPolicyGroup &, const HotelPolicyGroup &) = default;
};
