#pragma once

#include "iPhoneUI/ViewControllers/Reserving/Base/FormSections.h"

// The booker's contact fields. They have an address only if the property requires one.
class RZContactInformationDetails
{
public:
    explicit RZContactInformationDetails(const std::shared_ptr<Resvana> &stay);

    const ResvanaDetails &resvanaDetails() const { return details_; }
    // Null if the form has no such field.
    std::shared_ptr<ResvanaDetail> detailNamed(const QString &fieldName) const;
    QString fullName() const;

    // Some languages ask for the names in Latin letters.
    void updateTitles();
    void updateDetailsValuesFromDefaults();
    void saveTo(RZGuestDetails &guest) const;

private:
    QString textOf(const QString &fieldName) const;

    ResvanaDetails details_;
};
