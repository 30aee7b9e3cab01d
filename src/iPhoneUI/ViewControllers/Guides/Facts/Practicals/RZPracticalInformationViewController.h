/*
 * Declares a screen that builds its table and sections in the constructor, and keeps the currency
 * section at hand for new rates and chosen currencies.
 */
#pragma once

#include "Core/Guides/Rates/GuideCurrencyConverter.h"
#include "UI/Guides/CityGuideDetailViewController.h"
#include "UI/Guides/RZNestedScrollViewController.h"

class RZComposedDataSource;
class RZGuidePracticalInfoCurrencyExchangeDataSource;
class UITableView;

// Tipping, facts, money and good manners of a guide's city.
class RZPracticalInformationViewController : public CityGuideDetailViewController, public RZNestedScrollViewController
{
public:
    explicit RZPracticalInformationViewController(const CityGuide &guide);

    // Can be called before viewDidLoad(), since the table is made in the constructor.
    UIScrollView &scrollView() override;
    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;

private:
    void addSections();
    void updateRates();
    void chooseCurrency(GuideCurrencyConverter::Side side);

    const std::shared_ptr<UITableView> tableView_;
    const std::shared_ptr<RZComposedDataSource> dataSource_;
    // Also part of dataSource_. Set by addSections() in the constructor and not replaced
    // afterwards.
    std::shared_ptr<RZGuidePracticalInfoCurrencyExchangeDataSource> currencyExchange_;
};
