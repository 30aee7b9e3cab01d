#include "Core/DataModel/Policies/HotelPolicyGroup.h"

#include "Core/DataModel/Answers/Hotels/RZJSONPoliciesGroup.h"

HotelPolicyGroup::HotelPolicyGroup(const RZJSONPoliciesGroup &answer)
    : ID(answer.policygroup_id), name(answer.name), type_id(answer.policygroup_type_id)
{
    for (const auto &entry : answer.policy) {
        if (entry->policy_id != 0 || areCustomPoliciesShown())
            policies.emplace_back(*entry);
    }
}
