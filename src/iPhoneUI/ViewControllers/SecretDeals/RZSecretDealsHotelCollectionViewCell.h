/*
 * Puts a deal card into a collection cell. The card fills the cell and lives as long as it does;
 * setDeal passes the contents on.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewCell.h"
#include "Platform/Views/Arrangement.h"
#include "iPhoneUI/ViewControllers/SecretDeals/RZSRDealCardView.h"

class RZSecretDealsHotelCollectionViewCell : public UICollectionViewCell
{
public:
    RZSecretDealsHotelCollectionViewCell() { addFillingSubview(*contentView(), cardView_); }

    void setDeal(const RZSecretDeal &deal, const RZSRDealCardContext &context)
    {
        cardView_->configureWithDeal(deal, context);
    }
    void prepareForReuse() override
    {
        UICollectionViewCell::prepareForReuse();
        /* Passed on to the card so that a cell scrolled out of view stops loading its photo. */
        cardView_->prepareForReuse();
    }

private:
    const std::shared_ptr<RZSRDealCardView> cardView_ = std::make_shared<RZSRDealCardView>();
};
