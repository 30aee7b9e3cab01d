/*
 * Describes a three-level structure to the parser: a group holds policies, and a policy holds
 * content entries with a language code. Each level has its own table, and the parser moves down a
 * level when it meets a list of wrappers. An entry that isn't a dictionary is left out of its
 * list, and the rest survive.
 */
#include "Core/DataModel/Responses/Hotels/RZJSONPoliciesGroup.h"

const Fields &RZJSONPolicyContent::fields() const
{
    using Self = RZJSONPolicyContent;
    static const Fields table = RZJSONWrapper::fields().with({
        field("languagecode", &Self::languagecode),
        field("text", &Self::text),
        field("title", &Self::title),
    });
    return table;
}

const Fields &RZJSONPolicies::fields() const
{
    using Self = RZJSONPolicies;
    // A missing availability flag reads as false, so callers can't tell "not available" from "not
    // stated".
    static const Fields table = RZJSONWrapper::fields().with({
        field("babycots_available", &Self::babycots_available),
        field("content", &Self::content),
        field("extrabed_available", &Self::extrabed_available),
        field("policy_id", &Self::policy_id),
        field("type", &Self::type),
    });
    return table;
}

const Fields &RZJSONPoliciesGroup::fields() const
{
    using Self = RZJSONPoliciesGroup;
    static const Fields table = RZJSONWrapper::fields().with({
        field("active_since", &Self::active_since),
        field("hotel_id", &Self::hotel_id),
        field("name", &Self::name),
        field("policy", &Self::policy),
        field("policygroup_id", &Self::policygroup_id),
        field("policygroup_type_id", &Self::policygroup_type_id),
    });
    return table;
}
