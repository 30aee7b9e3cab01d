#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVTableViewCell.h"

class RZRecentSearch;

// The phone's self-sizing row for a recent search. Layouts read "recentSearch", "destinationName" and "guestsText".
class RZRecentSearchSSVCell : public SSVTableViewCell
{
public:
    explicit RZRecentSearchSSVCell(const QString &reuseIdentifier);
    const Fields &fields() const override;

    void setRecentSearch(const std::shared_ptr<const RZRecentSearch> &search);

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();

    std::shared_ptr<UILabel> rightChevron_;
};
