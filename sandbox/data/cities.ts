import type {CityEntry} from '../../src/store/signUpFields'

const STATES: Record<string, string> = {
  'Andhra Pradesh': 'Visakhapatnam, Vijayawada, Guntur, Tirupati, Kakinada, Nellore, Rajahmundry, Kurnool',
  Assam: 'Guwahati, Silchar, Dibrugarh, Jorhat, Tezpur',
  Bihar: 'Patna, Gaya, Bhagalpur, Muzaffarpur, Darbhanga, Purnia',
  Chandigarh: 'Chandigarh',
  Chhattisgarh: 'Raipur, Bhilai, Bilaspur, Durg, Korba',
  Delhi: 'New Delhi, Delhi',
  Goa: 'Panaji, Margao, Vasco da Gama, Mapusa',
  Gujarat: 'Ahmedabad, Surat, Vadodara, Rajkot, Bhavnagar, Jamnagar, Gandhinagar, Anand',
  Haryana: 'Gurugram, Faridabad, Panipat, Ambala, Rohtak, Hisar, Karnal, Sonipat',
  'Himachal Pradesh': 'Shimla, Solan, Dharamshala, Mandi',
  'Jammu and Kashmir': 'Srinagar, Jammu, Anantnag',
  Jharkhand: 'Ranchi, Jamshedpur, Dhanbad, Bokaro, Hazaribagh',
  Karnataka: 'Bengaluru, Mysuru, Mangaluru, Hubballi, Belagavi, Davanagere, Ballari, Udupi',
  Kerala: 'Kochi, Thiruvananthapuram, Kozhikode, Thrissur, Kollam, Kannur, Kottayam, Palakkad',
  'Madhya Pradesh': 'Indore, Bhopal, Jabalpur, Gwalior, Ujjain, Sagar, Rewa',
  Maharashtra:
    'Mumbai, Pune, Nagpur, Nashik, Thane, Aurangabad, Solapur, Kolhapur, Amravati, Navi Mumbai, Sangli',
  Manipur: 'Imphal',
  Meghalaya: 'Shillong, Tura',
  Mizoram: 'Aizawl',
  Nagaland: 'Kohima, Dimapur',
  Odisha: 'Bhubaneswar, Cuttack, Rourkela, Berhampur, Sambalpur, Puri',
  Puducherry: 'Puducherry',
  Punjab: 'Ludhiana, Amritsar, Jalandhar, Patiala, Bathinda, Mohali',
  Rajasthan: 'Jaipur, Jodhpur, Kota, Udaipur, Ajmer, Bikaner, Alwar, Sikar',
  Sikkim: 'Gangtok',
  'Tamil Nadu':
    'Chennai, Coimbatore, Madurai, Tiruchirappalli, Salem, Tirunelveli, Vellore, Erode, Thanjavur',
  Telangana: 'Hyderabad, Warangal, Nizamabad, Karimnagar, Khammam',
  Tripura: 'Agartala',
  'Uttar Pradesh':
    'Lucknow, Kanpur, Noida, Ghaziabad, Agra, Varanasi, Prayagraj, Meerut, Bareilly, Aligarh, Gorakhpur, Jhansi',
  Uttarakhand: 'Dehradun, Haridwar, Haldwani, Roorkee, Rishikesh',
  'West Bengal': 'Kolkata, Howrah, Durgapur, Asansol, Siliguri, Kharagpur',
}

/** Where students live, state by state. */
export const cities: CityEntry[] = Object.entries(STATES)
  .flatMap(([state_name, names], state) =>
    names.split(', ').map(city_name => ({state_id: state + 1, state_name, city_name})),
  )
  .map((city, index) => ({
    id: index + 1,
    city_id: index + 1,
    location_id: 1001 + index,
    loc_string: `${city.city_name}, ${city.state_name}, India`,
    selected: false,
    ...city,
  }))

export const cityNamed = (name: string) => cities.find(({city_name}) => city_name === name)
