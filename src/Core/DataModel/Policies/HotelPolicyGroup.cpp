/*
 * Builds a policy group from the server's response, keeping entries whose policy_id is 0 only
 * while custom policies are shown.
 */
#include "Core/DataModel/Policies/HotelPolicyGroup.h"

#include "Core/DataModel/Responses/Hotels/RZJSONPoliciesGroup.h"

HotelPolicyGroup::HotelPolicyGroup(const RZJSONPoliciesGroup &response)
    : ID(response.policygroup_id), name(response.name), type_id(response.policygroup_type_id)
{
    for (const auto &entry : response.policy) {
        if (entry->policy_id != 0 || areCustomPoliciesShown())
            policies.emplace_back(*entry);
    }
}
