/*
 * Declares policy groups from the innermost type outwards, so that each list names a type that is
 * already complete.
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONPolicyContent : RZJSONWrapper
{
    QString languagecode;
    QString text;
    QString title;

    const Fields &fields() const override;
};

struct RZJSONPolicies : RZJSONWrapper
{
    bool babycots_available = false;
    RZJSONList<RZJSONPolicyContent> content;
    bool extrabed_available = false;
    int policy_id = 0;
    QString type;

    const Fields &fields() const override;
};

struct RZJSONPoliciesGroup : RZJSONWrapper
{
    /* Invalid when the server sends no date, or a timestamp of 0. */
    QDateTime active_since;
    qint64 hotel_id = 0;
    QString name;
    /* Despite the singular name, this is a list. */
    RZJSONList<RZJSONPolicies> policy;
    int policygroup_id = 0;
    int policygroup_type_id = 0;

    const Fields &fields() const override;
};
