#pragma once

#include "iPadUI/Reserving/Editable/RZEditableDetailsDataSource.h"

// Links to the privacy statement and the terms, and the sentence by which the user accepts them.
class RZTermsAndConditionsDataSource : public RZEditableDetailsDataSource
{
public:
    explicit RZTermsAndConditionsDataSource(std::shared_ptr<Resvana> stay);

private:
    std::shared_ptr<RZDataSourceField> rowOpeningPage(const QString &title, const QUrl &page);
    void openWebViewAtURL(const QUrl &page, const std::shared_ptr<UIView> &anchor);
};
