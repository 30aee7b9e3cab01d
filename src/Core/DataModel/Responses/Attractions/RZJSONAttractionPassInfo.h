#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONAttractionPassCode : RZJSONWrapper
{
    QString pass_code;
    QString pass_type;

    RZJSONAttractionPassCode() = default;
    RZJSONAttractionPassCode(const QString &passCode, const QString &passType)
        : pass_code(passCode), pass_type(passType)
    {
    }
    const Fields &fields() const override;
};

struct RZJSONAttractionPassInfoDetails : RZJSONWrapper
{
    QString card_type;
    QString last_4;
    RZJSONList<RZJSONAttractionPassCode> pass_codes;
    qint64 start_epoch = 0;
    qint64 end_epoch = 0;

    const Fields &fields() const override;
};

// A reservation's attraction pass, or the offer to buy one.
struct RZJSONAttractionPassInfo : RZJSONWrapper
{
    bool allow_pass_creation = false;
    std::shared_ptr<const RZJSONAttractionPassInfoDetails> pass_info;

    const Fields &fields() const override;
};
