#pragma once

#include "Core/DataModel/Policies/HotelPolicy.h"
#include "UI/RoomInfo/RoomInfoActions.h"
#include "UI/RoomInfo/RoomInfoPresentation.h"

class UITableViewCell;

inline constexpr std::string_view lumaroBenefitsExperiment = "lumaro_freebies_become_benefits_iphone";

struct RoomInfoRow
{
    std::shared_ptr<UITableViewCell> cell;
    std::function<void()> select = {};
    std::vector<std::string_view> experiments = {}; // whose first stage is reached when the row is shown
};

// Builds the rows of the room information screen. The rows call `actions`, which must outlive them.
class RoomInfoRows
{
public:
    RoomInfoRows(const RoomInfoRoute &subject, RoomInfoPresentationOptions options, RoomInfoLayout layout,
                 RoomInfoActions &actions);

    std::vector<RoomInfoRow> build() &&;

private:
    void addTitle();
    void addPhotos();
    void addDomesticRateNotice();
    void addReserveRows();
    void addLumaroBenefits();
    void addIncludedExcludedCellsIfApplicable();
    void addBonus();
    void addPolicies();
    void addFreeCancellation();
    void addFacilities();
    void addRoomSize();

    void addPolicy(HotelPolicyType type, const QString &title);
    // Adds nothing for an empty text.
    void addText(const QString &title, const QString &text);
    bool isPhoneLayout() const { return layout_ == RoomInfoLayout::Phone; }

    const RoomInfoRoute &subject_;
    const RZRoomBlock &room_;
    const RoomInfoPresentationOptions options_;
    const RoomInfoLayout layout_;
    RoomInfoActions &actions_;
    std::vector<RoomInfoRow> rows_;
};
