/*
 * Lays out the booker's contact fields in pairs, checks them and stores them in the reservation.
 * The constructor fixes the fields and their rows in userFields_, and the cells, the order of
 * editing and the validation all follow that list. A reload makes new cells around the same
 * details.
 */
#include "iPadUI/Reserving/Sections/RZUserFieldsDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Fields/FieldName.h"
#include "Core/Reserving/Fields/FieldRules.h"
#include "Core/Reserving/Form/FormOptions.h"
#include "iPadUI/Reserving/Editable/FormRows.h"

// Empty for other fields.
static QString latinNameTitle(const std::shared_ptr<ResvanaDetailIPad> &detail)
{
    if (detail && detail->fieldName() == FieldName::firstName)
        return translatedStringForTag("ios_bp_first_name_en");
    if (detail && detail->fieldName() == FieldName::lastName)
        return translatedStringForTag("ios_bp_last_name_en");
    return {};
}

// Reaches the hotel through resvana(), because stay has already been moved into the base class.
RZUserFieldsDataSource::RZUserFieldsDataSource(std::shared_ptr<Resvana> stay)
    : RZEditableDetailsDataSource(std::move(stay)), addressRequired_(resvana()->hotel()->addressRequired)
{
    using enum ResvanaDetailType;
    const bool isLastNameFirst = RZFullName::showLastNameFirst();
    addField(isLastNameFirst ? FieldName::lastName : FieldName::firstName, Name);
    addField(isLastNameFirst ? FieldName::firstName : FieldName::lastName, Name);
    addField(FieldName::email, Email);
    addField(FieldName::telephone, Phone);
    if (addressRequired_) {
        addField(FieldName::street, Name);
        addField(FieldName::zipCode, Code);
        addField(FieldName::city, Name);
    }
    addField(FieldName::country, Country);
}

void RZUserFieldsDataSource::addField(const QString &name, ResvanaDetailType type)
{
    constexpr int rowsWithAddress = 4;
    const int index = int(userFields_.size());
    // With an address there are eight fields: 0 to 3 fill rows 0 to 3, and 4 to 7 start again at
    // row 0, so email (2) shares row 2 with city (6). Without one, five fields go in pairs and
    // country (4) is alone in row 2. A ninth field with an address would become a third in row 0,
    // which makeCell() cuts off.
    const int row = addressRequired_ ? index % rowsWithAddress : index / 2;
    userFields_.push_back({makeDetail({.fieldName = name, .type = type, .useUserDefaults = true}), {0, row}});
}

void RZUserFieldsDataSource::loadContent()
{
    if (contactUser_.hasSignedIn())
        takeDetails();
    Section rows;
    // The last field is always in the lowest row, which gives four rows with an address and three
    // without.
    for (int row = 0; row <= userFields_.back().path.row; ++row)
        rows.push_back(rowWithCell(makeCell(row), DoubleDetailCell::preferredHeight));
    setSections({rows});
}

void RZUserFieldsDataSource::forgetUser()
{
    contactUser_.update();
    takeDetails();
}

void RZUserFieldsDataSource::takeDetails()
{
    for (const ChainedField &field : userFields_)
        field.detail->setDefaults();
}

std::shared_ptr<DoubleDetailCell> RZUserFieldsDataSource::makeCell(int row)
{
    std::vector<Detail> details;
    for (const ChainedField &field : userFields_) {
        if (field.path.row == row)
            details.push_back(field.detail);
    }
    // Fills up with null when the row has one field, as country does without an address.
    // latinNameTitle() accepts that null.
    details.resize(2);
    const auto cell = std::make_shared<DoubleDetailCell>();
    cell->setDelegate(this);
    cell->setDetailLeft(details[0]);
    cell->setDetailRight(details[1]);
    if (asksForLatinNames(*resvana()->hotel())) {
        if (const QString title = latinNameTitle(details[0]); !title.isEmpty())
            cell->setLeftPlaceholder(title);
        if (const QString title = latinNameTitle(details[1]); !title.isEmpty())
            cell->setRightPlaceholder(title);
    }
    return cell;
}

// With an address, Tab goes through one column after the other.
void RZUserFieldsDataSource::didLeaveResvanaDetail(const Detail &detail, DoubleDetailCell &cell, bool goesBack)
{
    // From telephone (3), going forward leads to street (4), at the top of the second column. Back
    // from the first field gives -1 and is left to the base class, as is the step past the last.
    const auto next =
        std::ranges::find(userFields_, detail, &ChainedField::detail) - userFields_.begin() + (goesBack ? -1 : 1);
    if (next >= 0 && next < std::ssize(userFields_))
        editDetail(userFields_[size_t(next)].detail, userFields_[size_t(next)].path);
    else
        RZEditableDetailsDataSource::didLeaveResvanaDetail(detail, cell, goesBack);
}

std::optional<RZFieldsValidating::Failure> RZUserFieldsDataSource::validateFields()
{
    // Stops at the first failure in list order, so with an address the first column is checked
    // before the second.
    for (const auto &[detail, path] : userFields_) {
        if (const Error error = detail->validate())
            return Failure{detail, failureReason(error)};
    }
    return std::nullopt;
}

QString RZUserFieldsDataSource::textOf(const QString &fieldName) const
{
    const Detail detail = detailWithFieldName(fieldName);
    // Without an address street, zip code and city have no detail, so save() stores empty texts
    // for them.
    return detail ? detail->text() : QString();
}

void RZUserFieldsDataSource::save()
{
    RZGuestDetails &guest = resvana()->guestDetails;
    guest.firstName = textOf(FieldName::firstName);
    guest.lastName = textOf(FieldName::lastName);
    guest.email = textOf(FieldName::email);
    guest.telephone = textOf(FieldName::telephone);
    guest.street = textOf(FieldName::street);
    guest.zip = textOf(FieldName::zipCode);
    guest.city = textOf(FieldName::city);
    // Needs no null check, as the constructor adds the country in both layouts.
    guest.country = detailWithFieldName(FieldName::country)->countryCode();
}
