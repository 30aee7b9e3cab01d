/*
 * Offers the currencies on a wheel whose rows are built once and then stay fixed. The picker is
 * its own data source and delegate: when a row is selected, leaveDivider() moves the wheel off a
 * divider and records the row in lastRow_, from which the next call tells where the wheel came
 * from. The choice takes effect only in setCurrency().
 */
#include "UI/Currency/SectionedCurrencyPicker.h"

#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/DisplayCurrency.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"

static bool isPopular(const CurrencyCode &currency)
{
    // Decides only the group. The order within it is that of supportedCurrencies().
    static const QStringList popular{"AUD", "CAD", "EUR", "GBP", "SGD", "USD"};
    return popular.contains(currency.code());
}

static std::shared_ptr<UIView> dividerRow()
{
    const auto row = std::make_shared<UIView>(), line = std::make_shared<UIView>();
    line->setBackgroundColor(Qt::black);
    addConstrainedSubviews(*row, {line});
    activate({line->leading() == row->leading(), line->trailing() == row->trailing(), line->centerY() == row->centerY(),
              line->height() == 1});
    return row;
}

static std::shared_ptr<UILabel> currencyLabel()
{
    constexpr double smallestSize = 13;
    const auto label = std::make_shared<UILabel>();
    label->setFont(resvanaHeading1Bold());
    // The factor is relative to the line height: at 26 a long name may shrink to half its size.
    label->setMinimumScaleFactor(smallestSize / label->font().lineHeight());
    label->setTextAlignment(naturalTextAlignment());
    return label;
}

SectionedCurrencyPicker::SectionedCurrencyPicker(const QRectF &frame) : UIPickerView(frame)
{
    // rows_ is filled by its initializer before this body runs, so the picker can be asked for
    // rows at once.
    setDataSource(this);
    setDelegate(this);
    selectCurrentCurrency();
}

std::vector<SectionedCurrencyPicker::Row> SectionedCurrencyPicker::makeRows()
{
    std::vector<Row> rows{{Row::Kind::HotelCurrency}};
    for (const bool popular : {true, false}) {
        rows.push_back({Row::Kind::Divider});
        for (const CurrencyCode &currency : CurrencyManager::instance()->supportedCurrencies()) {
            if (isPopular(currency) == popular)
                rows.push_back({Row::Kind::Currency, currency});
        }
        // A group without currencies would leave its divider at the end. Removing it means that a
        // divider has a selectable row on both sides, which leaveDivider() relies on.
        if (rows.back().kind == Row::Kind::Divider)
            rows.pop_back();
    }
    return rows;
}

void SectionedCurrencyPicker::selectCurrentCurrency()
{
    // Dividers hold the same default currency as the first row, but the search stops at the first
    // match and so doesn't end on one. A currency that isn't listed leaves the selection as it is.
    const auto row = std::ranges::find(rows_, CurrencyManager::instance()->displayCurrency(), &Row::currency);
    if (row != rows_.end())
        selectRow(lastRow_ = int(row - rows_.begin()), 0);
}

// The wheel goes on to the row behind a divider, unless it has come from there.
void SectionedCurrencyPicker::leaveDivider()
{
    const int row = selectedRowInComponent(0);
    // With a divider at row 1, a wheel from row 0 goes on to row 2, and one from row 2 goes back
    // to row 0. From further down, such as row 5, it also lands on row 2.
    if (rows_[size_t(row)].kind == Row::Kind::Divider)
        selectRow(lastRow_ == row + 1 ? row - 1 : row + 1, 0, true);
    // Read again, because the line above may have moved the selection.
    lastRow_ = selectedRowInComponent(0);
}

void SectionedCurrencyPicker::setCurrency()
{
    // A divider has no currency to choose, so the wheel leaves it before the row is read.
    leaveDivider();
    const CurrencyCode &choice = rows_[size_t(selectedRowInComponent(0))].currency;
    // A download that is still running would replace the choice.
    if (choice == CurrencyManager::instance()->displayCurrency() && !CurrencyManager::instance()->isLoading())
        return;
    changeDisplayCurrency(choice, [delegate = viewDelegate_](const Error &error) {
        if (error)
            showError(error);
        else if (delegate)
            delegate->currencyDidChange();
    });
}

std::shared_ptr<UIView> SectionedCurrencyPicker::pickerViewViewForRow(UIPickerView &, int index, int,
                                                                      const std::shared_ptr<UIView> &reusing)
{
    const Row &row = rows_[size_t(index)];
    if (row.kind == Row::Kind::Divider)
        return dividerRow();
    // A divider's view is no label, so the cast gives null for it, as it does when there is no
    // view to reuse.
    auto label = std::dynamic_pointer_cast<UILabel>(reusing);
    if (!label)
        label = currencyLabel();
    label->setText(row.kind == Row::Kind::Currency ? row.currency.name() : translatedStringForTag("hotel_currency"));
    return label;
}
