/*
 * A table screen that builds its rows when its view loads and again when the language changes.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewController.h"

class BusinessSectionDataSource;
class Hotel;

// The business amenities alone, without a section header.
class RZHotelBusinessFacilitiesController : public UITableViewController
{
public:
    // The hotel must not be null, since its amenities are read as soon as the view loads.
    explicit RZHotelBusinessFacilitiesController(const std::shared_ptr<Hotel> &hotel);
    void viewDidLoad() override { showRows(); }
    void languageDidChange() override { showRows(); }

private:
    void showRows();

    const std::shared_ptr<Hotel> hotel_;
    std::shared_ptr<BusinessSectionDataSource> dataSource_;
};
